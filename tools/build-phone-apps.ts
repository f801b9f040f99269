/*
 * Exports both phone bundles in one run, into dist/phones under client.
 */
import { exportApp } from './build-web-app.ts';

console.log('Bundling the app for iOS and Android…');
exportApp(['--platform', 'ios', '--platform', 'android', '--output-dir', 'dist/phones']);
