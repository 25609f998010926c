const { readFileSync } = require('node:fs');
const { join } = require('node:path');

/**
 * The settings of a build, read from the environment. A production or staging build must be given all names
 * that have no value here. The values here are only for the local service, and don't work anywhere else.
 */
const LOCAL = {
  SERVER_PATH: 'server/',
  KEYS_PATH: 'keys/api/',
  HIGHLIGHTES_PATH: 'media/highlights/',
  STORIES_PATH: 'media/stories/',
  PROGRAM_VIDEO_PATH: 'media/programs/',
  INFO_VIDEO_BASE_URL: 'media/videos',
  HALVIO_INTERNAL: 'portal/',
  YAQEEN_API: 'identity/',
  CALL_PATH: 'call/',
  REALTIME_DATABASE_URL: '',
  MIX_PANEL_API_KEY: 'local-analytics-write-key',
  TWILIO_TOKEN: 'local-one-time-code-token',
  API_KEY: 'local-guest-key',
  REALTIME_API_KEY: 'local-realtime-key',
  APPLE_PAY_MARCHANT_ID: 'merchant.local.halvio',
  VEDAV_PHONE_NUMBER: '8001000000',
  CUSTOMER_SERVICE_NUMBER: '920000000',
  // Pages in the phones' stores: those of this app, and of the sibling app.
  STORE_LINK_IOS: 'https://example.com/ios/halvio',
  STORE_LINK_ANDROID: 'https://example.com/android/halvio',
  TIVRA_LINK_IOS: 'https://example.com/ios/tivra',
  TIVRA_LINK_ANDROID: 'https://example.com/android/tivra',
  // The https origin of links that open the app: referrals and everything that is shared.
  LINK_ORIGIN: 'https://example.com',
  // The public website, with a slash at its end. Its pages are paths on it, such as "ar/terms-conditions".
  WEBSITE: 'server/',
};

/** Each of these switches an outside service on. Local builds ignore them all. */
const SERVICES = [
  // For workspaces that aren't stored in the United States, which have another address.
  'PRODUCT_ANALYTICS_ADDRESS',
  'CRASH_REPORTING_DSN',
  'SUPPORT_APP_ID',
  'SUPPORT_ANDROID_KEY',
  'SUPPORT_IOS_KEY',
  'ATTRIBUTION_APP_TOKEN',
  'ATTRIBUTION_EVENT_TOKENS',
  'RECORDING_ORG',
  'ENGAGEMENT_LICENSE',
];

const OPTIONAL = [
  'SUPPORT_SERVICE_TOKEN',
  'TEST_NATIONAL_ID',
  // Phones need it to join calls. Without it, no phone project for real servers can be made.
  'CALL_ENGINE_APP_ID',
  // The address of an outside viewer that could show the documents of chats.
  'DOCUMENT_VIEWER',
];

/** Choices for a build. The first value is the default. */
const CHOICES = {
  HALVIO_ENV: ['local', 'staging', 'production'],
  // The home tab: six sections behind a bar, or one long page.
  HOME_LAYOUT: ['sections', 'one-page'],
};

function readChoice(name, env) {
  const choices = CHOICES[name];
  const choice = env[name] || choices[0];
  if (choices.includes(choice)) return choice;
  throw new Error(`${name} is "${choice}"; it must be one of ${choices.join(', ')}.`);
}

/** The names of the events and purchases that the attribution service counts. */
function namesForAttribution() {
  const analytics = join(__dirname, '../src/foundation/analytics');
  const namesIn = (file, start, end) => {
    const source = readFileSync(join(analytics, file), 'utf8');
    const [list] = source.slice(source.indexOf(start)).split(end);
    return Array.from(list.matchAll(/'([^']+)'/g), ([, name]) => name);
  };
  return [
    ...namesIn('event-names.ts', 'type AttributionEvent', ';'),
    ...namesIn('attribution.ts', 'const AdjustRevenueTypes', '}'),
  ];
}

/** The service has a token for each event. Without the token it would count nothing, and not say so. */
function checkAttribution({ ATTRIBUTION_APP_TOKEN, ATTRIBUTION_EVENT_TOKENS }) {
  if (!ATTRIBUTION_APP_TOKEN) return;
  const tokens = JSON.parse(ATTRIBUTION_EVENT_TOKENS || '{}');
  const missing = namesForAttribution().filter((name) => !tokens[name]);
  if (missing.length) throw new Error(`ATTRIBUTION_EVENT_TOKENS lacks these names: ${missing.join(', ')}`);
}

function readSettings(env = process.env) {
  const environment = readChoice('HALVIO_ENV', env);
  const settings = { HALVIO_ENV: environment, HOME_LAYOUT: readChoice('HOME_LAYOUT', env) };
  const missing = [];
  for (const name of Object.keys(LOCAL)) {
    const given = env[name];
    if (given) settings[name] = given;
    else if (environment === 'local') settings[name] = LOCAL[name];
    else missing.push(name);
  }
  if (missing.length) {
    throw new Error(`A ${environment} build needs these settings in the environment: ${missing.join(', ')}`);
  }
  for (const name of OPTIONAL) settings[name] = env[name] || '';
  for (const name of SERVICES) settings[name] = (environment !== 'local' && env[name]) || '';
  // The phones' part of Firebase needs both files.
  const hasFirebase = environment !== 'local' && env.GOOGLE_SERVICES_FILE && env.GOOGLE_SERVICES_FILE_IOS;
  settings.HAS_FIREBASE = hasFirebase ? 'yes' : '';
  checkAttribution(settings);
  const open = Object.keys(settings).filter((name) => /^(http|ws):/i.test(settings[name]));
  if (open.length && environment !== 'local') {
    throw new Error(`Anybody on the way could read along. These addresses need https: ${open.join(', ')}`);
  }
  if (environment === 'production') delete settings.TEST_NATIONAL_ID;
  // This token opens the whole workspace of the support service to anybody who takes an app apart.
  if (environment !== 'local') delete settings.SUPPORT_SERVICE_TOKEN;
  if (environment === 'local') settings.LOCAL_SERVICE_URL = env.LOCAL_SERVICE_URL || 'http://127.0.0.1:4140/';
  return settings;
}

module.exports = { readSettings };
