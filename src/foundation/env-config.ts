import Constants from 'expo-constants';
import { Platform } from 'react-native';

type Settings = Partial<Record<string, string>>;

const settings: Settings =
  (Constants.expoConfig?.extra as { settings?: Settings } | undefined)?.settings ?? {};

/** "local" runs against the local service, and every address is then relative to the one that serves it. */
export const buildEnvironment = (settings.HALVIO_ENV ?? 'local') as 'local' | 'staging' | 'production';

const setting = (name: string) => settings[name] ?? '';

function localBase() {
  if (Platform.OS === 'web' && typeof location !== 'undefined') return `${location.origin}/`;
  return setting('LOCAL_SERVICE_URL');
}

const store = Platform.OS === 'ios' ? 'IOS' : 'ANDROID';

const address = (name: string) =>
  buildEnvironment === 'local' ? localBase() + setting(name) : setting(name);

export const envConfig = {
  ENV: buildEnvironment === 'staging' ? 'staging' : 'prod',
  SERVER_PATH: address('SERVER_PATH'),
  KEYS_PATH: address('KEYS_PATH'),
  HIGHLIGHTES_PATH: address('HIGHLIGHTES_PATH'),
  STORIES_PATH: address('STORIES_PATH'),
  PROGRAM_VIDEO_PATH: address('PROGRAM_VIDEO_PATH'),
  /** Ends without a slash, unlike the others. */
  INFO_VIDEO_BASE_URL: address('INFO_VIDEO_BASE_URL'),
  HALVIO_INTERNAL: address('HALVIO_INTERNAL'),
  YAQEEN_API: address('YAQEEN_API'),
  CALL_PATH: address('CALL_PATH'),
  REALTIME_DATABASE_URL: address('REALTIME_DATABASE_URL'),

  Ticket_FireBase_PATH: 'tickets',
  consultantRealTimeNode: 'appointment-durations',
  communityPostsNode: 'communityPosts',
  EVENT_FIRED_PATIENTS_KEY: 'event-fired-patients-production',
  totalEventChatCount: 'totalEventChatCount',
  /** Where the messages of groups stand, by event. */
  eventMessagesNode: 'event-messages',
  USER_DEVICE_ID: 'prod-user-device-id',
  CHAT_ACCESS_REQUEST: 'chat-access-request',
  HALVIO_PLUS_FLOW: 'prod-halvio-plus-flow',
  SESSIONS_FLOW: 'prod-sessions-flow',
  BOOKNG_INSTANT_FLOW: 'prod-book-instant-flow',
  AUTO_MATCH_FLOW: 'prod-auto-match-flow',

  /** How the addresses of people in the country's public bodies end. */
  governmentEmailSuffix: '.gov.sa',

  TypesDoctorID: '60ce7322e943d711fe0964bf',
  TypesSocialWorkerID: '60ce7322e943d711fe0964c1',
  halfDiscountPackageId: '632b5240cba8699779d9b03c',
  selfDevelopmentIds: [
    '60ce73211eb9811205c54686',
    '60ce73211eb9811205c54687',
    '60ce7321e943d711fe0964af',
    '60ce7321e943d711fe0964b2',
    '60ce7321e943d711fe0964b3',
    '60ce7321e943d711fe0964b4',
    '60ce73211eb9811205c5468d',
    '60ce7321e943d711fe0964b6',
    '60ce73211eb9811205c5468e',
    '60ce73211eb9811205c5468f',
    '60ce73211eb9811205c54690',
    '60ce73211eb9811205c54691',
    '60ce73211eb9811205c54692',
    '60ce73211eb9811205c54671',
  ],
  SHYNESS_COURSE_ID: '644a2cc1759fbe05110a8d0c',
  MOL_PROGRAM_ID: '63a2f550f5e025e3a50cc6c7',
  PSYCHOLOGICAL_PROGRAM_ID: '62b435030207860f4862f54a',
  ANXIETY_TEST_PACKAGE_ID: '664c8282cd6eacc2df1ec047',
  DEPRESSION_TEST_PACKAGE_ID: '664c8282cd6eacc2df1ec046',

  /** The order selects each insurer's logo. */
  insuranceCompanies: [
    'Bupa Private Health Insurance & Care',
    'Al Rajhi Co. for Cooperative Insurance',
    'TAWUNIYA',
  ],
  /** Where the Insurance Authority takes complaints. To be confirmed before a release. */
  INSURANCE_COMPLAINTS_EMAIL: 'cpdc@ia.gov.sa',

  MIX_PANEL_API_KEY: setting('MIX_PANEL_API_KEY'),
  TWILIO_TOKEN: setting('TWILIO_TOKEN'),
  API_KEY: setting('API_KEY'),
  APPLE_PAY_MARCHANT_ID: setting('APPLE_PAY_MARCHANT_ID'),
  REALTIME_API_KEY: setting('REALTIME_API_KEY'),
  CRASH_REPORTING_DSN: setting('CRASH_REPORTING_DSN'),
  ATTRIBUTION_APP_TOKEN: setting('ATTRIBUTION_APP_TOKEN'),
  SUPPORT_SERVICE_TOKEN: setting('SUPPORT_SERVICE_TOKEN'),
  VEDAV_PHONE_NUMBER: setting('VEDAV_PHONE_NUMBER'),
  CUSTOMER_SERVICE_NUMBER: setting('CUSTOMER_SERVICE_NUMBER'),
  TIVRA_LINK: setting(`TIVRA_LINK_${store}`),
  STORE_LINK: setting(`STORE_LINK_${store}`),
  /** Where shared links begin; a local build's lead back to itself. */
  LINK_ORIGIN: buildEnvironment === 'local' ? localBase().replace(/\/$/, '') : setting('LINK_ORIGIN'),
  /** The public website; a page is a path behind it: `envConfig.WEBSITE + 'blog'`. */
  WEBSITE: address('WEBSITE'),
  TEST_NATIONAL_ID: setting('TEST_NATIONAL_ID'),
  documentViewer: setting('DOCUMENT_VIEWER'),
  /** The home tab is one long page, without the sections. */
  hasOnePageHome: setting('HOME_LAYOUT') === 'one-page',
} as const;
