import { buildSetting } from '../build-setting';

/** What Firebase gives for this app, else what it gave the last time. */
export async function fetchFromService(): Promise<unknown> {
  if (!buildSetting('HAS_FIREBASE')) return undefined;
  const { fetchAndActivate, getAll, getRemoteConfig } = await import('@react-native-firebase/remote-config');
  const config = getRemoteConfig();
  await fetchAndActivate(config).catch(() => {});
  const given = Object.entries(getAll(config)).filter(([, value]) => value.getSource() === 'remote');
  return given.length ? Object.fromEntries(given.map(([key, value]) => [key, value.asString()])) : undefined;
}
