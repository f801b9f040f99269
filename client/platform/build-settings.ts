import Constants from 'expo-constants';

const text = (value: unknown) => (typeof value === 'string' ? value : undefined);

/** What `extra` of the app's configuration says about the service. */
export function buildSettings() {
  const extra = Constants.expoConfig?.extra;
  const webUrl = text(extra?.webUrl);
  // A web app that its own meeting service delivers is built with "/", whatever address that will have.
  return { webUrl: webUrl?.startsWith('/') ? location.origin + webUrl : webUrl, linkHost: text(extra?.linkHost) };
}

/** The name under which this build is installed. */
export const appDisplayName = (): string | undefined => text(Constants.expoConfig?.name);
