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
  return { info: ios.infoPlist, entitlements: ios.entitlements, manifest: JSON.stringify(android.manifest) };
}

test('phones are told of the links, permissions, languages and background sound', () => {
  const { info, entitlements, manifest } = nativeConfiguration();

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
}, 60_000);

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
