const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Our own packages are bundled from their source, not from what `npm run build` writes for others.
config.resolver.unstable_conditionNames = ['@tallora/source', ...config.resolver.unstable_conditionNames];

// A web build holds the app's configuration, which Metro would otherwise take from the build before.
config.cacheVersion = JSON.stringify(require('./app.config.js').extra);

// Where a browser can't read QR codes, the app delivers a reader.
config.resolver.assetExts.push('wasm');

module.exports = config;
