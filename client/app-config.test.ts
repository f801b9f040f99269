import { execFileSync } from 'node:child_process';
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
  ]) {
    expect(manifest).toContain(declared);
  }
  expect(new Set(manifest.match(/(?<="android:host":")[^"]+/g))).toEqual(new Set(['links.tallora.example']));
  expect(manifest).not.toMatch(/mediaPlayback|MEDIA_PLAYBACK/);
}, 60_000);
