import { execFileSync } from 'node:child_process';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { webinarLangCodes } from '@tallora/contracts/base-calls/languages';
import { expect, test } from 'vitest';

// What ends up in the phones' manifests is decided by a dozen plugins together, so they are asked for the result.
function nativeConfiguration() {
  const output = execFileSync('npx', ['expo', 'config', '--type', 'introspect', '--json'], {
    cwd: import.meta.dirname,
    encoding: 'utf8',
    env: { ...process.env, EXPO_OFFLINE: '1', TALLORA_LINK_HOST: 'links.tallora.example' },
  });
  const { ios, android } = JSON.parse(output.slice(output.indexOf('{')))._internal.modResults;
  return {
    info: ios.infoPlist,
    entitlements: ios.entitlements,
    manifest: JSON.stringify(android.manifest),
    styles: JSON.stringify(android.styles),
  };
}

test('phones are told of the links, permissions, languages, background sound and how to start and draw', () => {
  const { info, entitlements, manifest, styles } = nativeConfiguration();

  expect(info.CFBundleURLTypes[0].CFBundleURLSchemes).toContain('tallora');
  expect(entitlements['com.apple.developer.associated-domains']).toEqual(['applinks:links.tallora.example']);
  expect(info.UIBackgroundModes).toContain('audio');
  expect(info.LSApplicationQueriesSchemes).toContain('webcal');
  expect(info.NSMicrophoneUsageDescription).toMatch(/^Tallora uses the microphone/);
  expect(info.NSCameraUsageDescription).toMatch(/^Tallora uses the camera/);
  expect(info.CFBundleLocalizations.map((tag: string) => tag.replace('-Hans', ''))).toEqual(webinarLangCodes);
  // The screens mirror themselves in Arabic; the phone must not do it again.
  expect(info.ExpoLocalization_supportsRTL).toBe(false);
  expect(info.UIUserInterfaceStyle).toBe('Automatic');
  expect(info.UISupportedInterfaceOrientations.join()).not.toContain('Landscape');
  // Without scenes, an iPhone ends the app as it starts.
  expect(info.UIApplicationSceneManifest.UISceneConfigurations).toBeDefined();

  for (const declared of [
    '"android:scheme":"tallora"',
    '"android:host":"links.tallora.example","android:pathPrefix":"/m/"',
    '"android:scheme":"webcal"',
    '"android:screenOrientation":"portrait"',
    '@drawable/notification_icon',
    'permission.RECORD_AUDIO',
    'permission.CAMERA',
    'permission.BLUETOOTH_CONNECT',
    'permission.POST_NOTIFICATIONS',
    // Without it, larger letters end a call.
    '|fontScale|density|fontWeightAdjustment',
  ]) {
    expect(manifest).toContain(declared);
  }
  expect(new Set(manifest.match(/(?<="android:host":")[^"]+/g))).toEqual(new Set(['links.tallora.example']));
  expect(manifest).not.toMatch(/mediaPlayback|MEDIA_PLAYBACK/);
  // Without it, labels lose their last word.
  for (const widget of ['TextView', 'EditText']) {
    expect(styles).toContain(`"_":"@style/Whole${widget}"`);
    expect(styles).toMatch(new RegExp(`"Whole${widget}"[^\\]]*"android:useBoundsForWidth"},"_":"false"`));
  }
}, 60_000);

// Many packages accept any version, and npm would install the newest one for them beside ours.
test('each package with native code is there once', () => {
  const lock = JSON.parse(readFileSync(join(import.meta.dirname, '../package-lock.json'), 'utf8'));
  const names = Object.keys(lock.packages).map((path) => path.replace(/.*node_modules\//, ''));
  const native = names.filter((name) => /^react-native(-gesture-handler|-reanimated|-worklets)?$/.test(name));
  expect(native.sort()).toEqual([...new Set(native)]);
  expect(native).toContain('react-native');
});

/** What a media package calls the native media classes in its own native code. */
function namesOfMediaClasses(name: string) {
  const folder = join(import.meta.dirname, '../node_modules/@livekit', name);
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' });
  const code = files.filter((path) => /\.(java|kt|h|m)$/.test(path)).map((path) => readFileSync(join(folder, path)));
  return new Set(code.join('\n').match(/(?<=^import )[\w.]*org\.webrtc(?=\.)|(?<=^#import <)\w*WebRTC(?=\/)/gm));
}

// Version 144.2.0 of the second renamed them. npm takes any two, and only the phones' compilers would tell.
test('the two media packages agree on the names of the native classes', () => {
  const names = namesOfMediaClasses('react-native');
  expect(names.size).toBe(2);
  expect(namesOfMediaClasses('react-native-webrtc')).toEqual(names);
});
