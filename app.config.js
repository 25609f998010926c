const { readSettings } = require('./scripts/build-settings');
const { phoneSettings } = require('./scripts/phone-settings');

const settings = readSettings();
const { ios, android, ...phones } = phoneSettings(settings);

module.exports = {
  name: 'Halvio',
  slug: 'halvio',
  scheme: 'halvioapp',
  version: require('./package.json').version,
  orientation: 'default',
  userInterfaceStyle: 'light',
  platforms: ['ios', 'android', 'web'],
  ios: { bundleIdentifier: 'app.halvio.patient', supportsTablet: true, ...ios },
  android: { package: 'app.halvio.patient', ...android },
  web: {
    bundler: 'metro',
    output: 'single',
    lang: 'ar',
    name: 'Halvio',
    description: 'هالفيو: جلسات مع أطباء ومختصين نفسيين، بالمحادثة أو بالاتصال، من جوالك أو متصفحك.',
  },
  ...phones,
  experiments: { reactCompiler: true },
  // Every Expo command reads this file, so a build that lacks a setting stops here and names it.
  extra: { settings },
};
