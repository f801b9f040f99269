import Constants from 'expo-constants';

const text = (value: unknown) => (typeof value === 'string' ? value : undefined);

/** What `extra` of the app's configuration says about the service. */
export function buildSettings() {
  const extra = Constants.expoConfig?.extra;
  return { webUrl: text(extra?.webUrl), linkHost: text(extra?.linkHost) };
}
