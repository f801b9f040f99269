const { AndroidConfig, withAndroidManifest, withAndroidStyles } = require('expo/config-plugins');
const { shortLinkHost, webHost } = require('./core/links/product-hosts.json');

const linkHost = process.env.TALLORA_LINK_HOST;
// One host that can't be verified fails them all on older Androids, and nobody can register a placeholder.
const realProductHosts = [shortLinkHost, webHost].filter((host) => !host.endsWith('.example'));
const linkHosts = [...new Set([linkHost, ...realProductHosts].filter(Boolean))];
const joinPaths = ['/m/', '/meeting/', '/p/', '/s/', '/w/'];

// Phones offer an app in its user's language only when it declares that language.
const languages = 'en ru sr-Latn de cs es fr it lt sk pl hu nl pt ro tr ar hi zh-Hans ja ko vi id th ky kk uz'.split(
  ' ',
);

const brandColour = '#1E6B4B';

const microphonePermission = 'Tallora uses the microphone so that others in the meeting hear you.';
const cameraPermission = 'Tallora uses the camera to show you in a meeting and to scan meeting codes.';

/** Android hides from an app which others could open a calendar link, unless it says that it will ask. */
const withCalendarLinks = (config) =>
  withAndroidManifest(config, (result) => {
    const { manifest } = result.modResults;
    const [queries = {}] = manifest.queries ?? [];
    const intent = {
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': 'webcal' } }],
    };
    manifest.queries = [{ ...queries, intent: [...(queries.intent ?? []), intent] }];
    return result;
  });

/** Android ends the screens, and a call with them, at a change of its settings that the app doesn't claim to handle. */
const withLetterSizeDuringCalls = (config) =>
  withAndroidManifest(config, (result) => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(result.modResults);
    activity['android:configChanges'] += '|fontScale|density|fontWeightAdjustment';
    return result;
  });

/**
 * From Android 15 on, texts break by their letters' ink. react-native 0.86 measures them by the letters' widths, and where
 * the ink is wider, the last word would go to a row that nobody sees.
 */
const withWholeLabels = (config) =>
  withAndroidStyles(config, (result) => {
    const { assignStylesValue, getAppThemeGroup } = AndroidConfig.Styles;
    const set = (parent, name, value) => {
      result.modResults = assignStylesValue(result.modResults, { add: true, parent, name, value });
    };
    // A field hands its own way of breaking on to the next text that is measured.
    for (const [attribute, widget] of [
      ['android:textViewStyle', 'TextView'],
      ['editTextStyle', 'EditText'],
    ]) {
      const style = { name: `Whole${widget}`, parent: `Widget.AppCompat.${widget}` };
      set(style, 'android:useBoundsForWidth', 'false');
      set(getAppThemeGroup(), attribute, `@style/${style.name}`);
    }
    return result;
  });

/** @type {import('expo/config').ExpoConfig} */
const config = {
  name: 'Tallora',
  slug: 'tallora',
  scheme: 'tallora',
  version: '1.0.0',
  icon: './assets/icon.png',
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  extra: { webUrl: process.env.TALLORA_WEB_URL, linkHost },
  ios: {
    bundleIdentifier: 'example.tallora.app',
    supportsTablet: true,
    associatedDomains: linkHosts.map((host) => `applinks:${host}`),
    infoPlist: {
      UIBackgroundModes: ['audio'],
      LSApplicationQueriesSchemes: ['webcal'],
    },
  },
  android: {
    package: 'example.tallora.app',
    adaptiveIcon: { foregroundImage: './assets/adaptive-icon.png', backgroundColor: brandColour },
    permissions: [
      'android.permission.BLUETOOTH_CONNECT',
      'android.permission.POST_NOTIFICATIONS',
      // For punctual reminders. From Android 14 on it counts only once the user allows "Alarms & reminders".
      'android.permission.SCHEDULE_EXACT_ALARM',
    ],
    intentFilters: linkHosts.map((host) => ({
      action: 'VIEW',
      autoVerify: true,
      category: ['BROWSABLE', 'DEFAULT'],
      data: joinPaths.map((pathPrefix) => ({ scheme: 'https', host, pathPrefix })),
    })),
  },
  web: { output: 'single', bundler: 'metro', favicon: './assets/favicon.png' },
  plugins: [
    ['expo-router', { root: './routes', sitemap: false }],
    // The screens mirror themselves in Arabic. The phone would mirror them a second time.
    ['expo-localization', { supportsRTL: false, supportedLocales: languages }],
    ['expo-audio', { microphonePermission, enableBackgroundPlayback: false }],
    ['expo-camera', { cameraPermission, microphonePermission }],
    // Android draws only an icon's outline, and the app's own would be a white square.
    ['expo-notifications', { icon: './assets/notification-icon.png', color: brandColour }],
    'expo-secure-store',
    // Without scenes, iOS 27 ends an app that Xcode 27 has built.
    ['expo-build-properties', { ios: { enableSceneSupport: true } }],
    [
      'expo-splash-screen',
      {
        image: './assets/splash.png',
        imageWidth: 120,
        backgroundColor: '#FFFFFF',
        dark: { backgroundColor: '#09090B' },
      },
    ],
    '@livekit/react-native-expo-plugin',
    withCalendarLinks,
    withLetterSizeDuringCalls,
    withWholeLabels,
  ],
};

module.exports = config;
