import { service as appAnalytics } from './app-analytics.native';
import { service as attribution } from './attribution.native';
import { service as engagement } from './engagement.native';
import { service as recording } from './recording.native';
import { service as support } from './support.native';

const mockCalls: unknown[] = [];
/** A declared function exists before everything else here runs, and so when the packages are replaced. */
function mockTell(name: string) {
  return (...args: unknown[]) => void mockCalls.push([name, ...args]);
}
let mockIsIos = false;
let mockKnown: { userId?: string } = {};
let mockIsKnown = false;
let mockTap: (data: object) => void = () => {};

jest.mock('../../device', () => ({
  get isIos() {
    return mockIsIos;
  },
}));
jest.mock('../../build-setting', () => ({
  buildSetting: () => '{"Book_Now":"abc123","EventPurchase":"def456"}',
}));
jest.mock('@react-native-firebase/analytics', () => ({
  getAnalytics: () => 'app',
  setAnalyticsCollectionEnabled: () => {},
  logEvent: (_app: unknown, ...rest: unknown[]) => mockTell('logEvent')(...rest),
  setUserProperty: (_app: unknown, ...rest: unknown[]) => mockTell('setUserProperty')(...rest),
}));
jest.mock('react-native-adjust', () => ({
  Adjust: { trackEvent: mockTell('trackEvent'), initSdk: mockTell('initSdk') },
  AdjustConfig: class {
    static EnvironmentProduction = 'production';
    said: unknown[];
    constructor(...said: unknown[]) {
      this.said = said;
    }
    enableSendingInBackground() {
      this.said.push('in background');
    }
  },
  AdjustEvent: class {
    said: unknown[];
    constructor(token: string) {
      this.said = [token];
    }
    addCallbackParameter(...pair: string[]) {
      this.said.push(pair);
    }
    setRevenue(...revenue: unknown[]) {
      this.said.push(revenue);
    }
  },
}));
jest.mock('react-native-webengage', () => ({
  __esModule: true,
  default: class {
    user = {};
    push = { onClick: (listener: typeof mockTap) => (mockTap = listener) };
  },
}));
jest.mock('@fullstory/react-native', () => ({
  __esModule: true,
  default: {},
  FSPage: class {
    start: () => void;
    end: () => void;
    constructor(name: string) {
      this.start = () => mockTell('start')(name);
      this.end = () => mockTell('end')(name);
    }
  },
}));
jest.mock('@intercom/intercom-react-native', () => ({
  __esModule: true,
  Space: { messages: 'MESSAGES' },
  default: {
    isUserLoggedIn: async () => mockIsKnown,
    fetchLoggedInUserAttributes: async () => mockKnown,
    loginUnidentifiedUser: async () => {
      mockTell('visitor')();
      if (mockIsIos) return;
      mockKnown = { userId: '5b0d2c1e-visitor' };
      mockIsKnown = true;
    },
    logout: async () => mockTell('logout')(),
    sendTokenToIntercom: async (token: string) => mockTell('token')(token),
    loginUserWithUserAttributes: async (user: object) => mockTell('login')(user),
    presentSpace: mockTell('presentSpace'),
    initialize: async (...given: string[]) => mockTell('initialize')(...given),
  },
}));
const mockFiles = new Set<string>();
jest.mock('../../files/phone-files.native', () => ({
  fileSystem: async () => ({
    Paths: { document: 'documents' },
    File: class {
      path: string;
      constructor(...parts: string[]) {
        this.path = parts.join('/');
      }
      get exists() {
        return mockFiles.has(this.path);
      }
      create() {
        mockFiles.add(this.path);
      }
    },
  }),
}));

beforeEach(() => {
  mockCalls.length = 0;
  mockFiles.clear();
  mockIsIos = false;
  mockKnown = {};
  mockIsKnown = false;
});

test('app analytics gets only letters, digits and lines in names, and only texts and numbers as values', () => {
  appAnalytics.logEvent!('Login/Signup Started', {
    'consultant-type': 'doctor',
    price: 2.5,
    isNew: true,
    ids: ['a'],
    none: undefined,
  });
  appAnalytics.logEvent!('x'.repeat(50));
  appAnalytics.setUserProperty!('patient_nationalIdVerified', 'true');
  expect(mockCalls).toEqual([
    [
      'logEvent',
      'Login_Signup_Started',
      { consultant_type: 'doctor', price: 2.5, isNew: 'true', ids: '["a"]' },
    ],
    ['logEvent', 'x'.repeat(40), {}],
    ['setUserProperty', 'patient_nationalIdVerifi', 'true'],
  ]);
});

test('attribution gets tokens for events and purchases, and hears of no others', () => {
  attribution.start!({ appToken: 'app' });
  attribution.trackEvent!('Book_Now', { price: 5, filter: { city: 'x' }, none: undefined });
  attribution.trackEvent!('Goal_Added');
  attribution.trackRevenue!('EventPurchase', { amount: 250, currency: 'SAR' });
  expect(mockCalls).toEqual([
    ['initSdk', { said: ['app', 'production', 'in background'] }],
    ['trackEvent', { said: ['abc123', ['price', '5'], ['filter', '{"city":"x"}']] }],
    ['trackEvent', { said: ['def456', [250, 'SAR']] }],
  ]);
});

test.each([
  ['Android opens its own address by itself', false, { deeplink: 'a', userData: {} }, undefined],
  ['Android hands on the campaign’s', false, { deeplink: 'a', deepLink: 'b' }, 'b'],
  ['an iPhone keeps the campaign’s apart', true, { deeplink: 'a', userData: { deepLink: 'b' } }, 'b'],
  ['an iPhone opens nothing by itself', true, { deeplink: 'a', userData: {} }, 'a'],
])('a tapped campaign opens one link: %s', (_what, isIos, data, link) => {
  mockIsIos = isIos;
  const heard = jest.fn();
  engagement.onPushClick!(heard);
  mockTap(data);
  expect(heard.mock.calls[0][0].deepLink).toBe(link);
});

test('a window that ends after the next one has begun leaves it the taps on campaigns', () => {
  const [old, next] = [jest.fn(), jest.fn()];
  const endOld = engagement.onPushClick!(old) as () => void;
  const endNext = engagement.onPushClick!(next) as () => void;
  endOld();
  mockTap({ deepLink: 'halvioapp://ar/tests/gad' });
  endNext();
  mockTap({ deepLink: 'halvioapp://ar/tests/phq' });
  expect([old, next].map(({ mock }) => mock.calls.length)).toEqual([0, 1]);
});

test('a page of a recording ends by its number, even if the next one has begun', () => {
  recording.startPage!(1, 'home');
  recording.startPage!(2, 'chat');
  recording.endPage!(1);
  recording.endPage!(1);
  expect(mockCalls).toEqual([
    ['start', 'home'],
    ['start', 'chat'],
    ['end', 'home'],
  ]);
});

test('the messenger opens for the present patient, and logs nobody in twice', async () => {
  mockIsIos = true;
  const askedBy = async (userId?: string) => {
    await (userId ? support.prepare!({ userId }) : support.loginUnidentifiedUser!());
    mockKnown = { userId };
    mockIsKnown = true;
    return mockCalls.splice(0);
  };
  expect(await askedBy()).toEqual([['visitor']]);
  expect(await askedBy()).toEqual([]);
  support.sendToken!('address');
  expect(await askedBy('p1')).toEqual([
    ['token', 'address'],
    ['login', { userId: 'p1' }],
    ['token', 'address'],
  ]);
  expect(await askedBy('p1')).toEqual([]);
  expect(await askedBy('p2')).toEqual([['logout'], ['login', { userId: 'p2' }], ['token', 'address']]);
  expect(await askedBy()).toEqual([['logout'], ['visitor']]);
});

test('a visitor to whom Android gives an id keeps the conversation', async () => {
  await support.loginUnidentifiedUser!();
  expect(mockCalls.splice(0)).toEqual([['visitor']]);
  await support.loginUnidentifiedUser!();
  expect(mockCalls.splice(0)).toEqual([]);
});

test('the app starts the messenger the first time, and from then on the phone project does', async () => {
  const start = () =>
    jest.isolateModulesAsync(async () => {
      const { begin } = jest.requireActual<typeof import('./support.native')>('./support.native');
      await begin();
    });
  await start();
  expect(mockCalls).toHaveLength(1);
  expect([...mockFiles]).toEqual(['documents/support-begun']);
  await start();
  expect(mockCalls).toHaveLength(1);
});
