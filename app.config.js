const { withAndroidManifest } = require('expo/config-plugins');
const { readSettings } = require('./scripts/build-settings');

/** Android would mirror the rows that the app has mirrored for Arabic already. */
const withoutSystemMirroring = (config) =>
  withAndroidManifest(config, (android) => {
    android.modResults.manifest.application[0].$['android:supportsRtl'] = 'false';
    return android;
  });

module.exports = {
  name: 'Halvio',
  slug: 'halvio',
  scheme: 'halvioapp',
  version: require('./package.json').version,
  orientation: 'default',
  userInterfaceStyle: 'light',
  platforms: ['ios', 'android', 'web'],
  ios: { bundleIdentifier: 'app.halvio.patient', supportsTablet: true },
  android: { package: 'app.halvio.patient' },
  web: { bundler: 'metro', output: 'single', lang: 'ar', name: 'Halvio' },
  plugins: [withoutSystemMirroring],
  experiments: { reactCompiler: true },
  // Every Expo command reads this file, so a build that lacks a setting stops here and names it.
  extra: { settings: readSettings() },
};
