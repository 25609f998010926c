import { AppState, type Permission } from 'react-native';
import { askAndroid } from './ask-android.native';

const camera = ['camera' as Permission];
const notices = ['notices' as Permission];

/** The questions that the system has been given, each with what answers it. */
const mockShown: { rights: string; answer: (answers: object) => void }[] = [];
// The browser's side of the library lacks this.
jest.mock('react-native-web/dist/index', () => ({
  PermissionsAndroid: {
    requestMultiple: (rights: string[]) =>
      new Promise((answer) => mockShown.push({ rights: rights.join(), answer })),
  },
}));
const watch = jest.spyOn(AppState, 'addEventListener');
const comeBack = () => watch.mock.lastCall![1]('active');

beforeEach(() => {
  jest.useFakeTimers();
  mockShown.length = 0;
});
afterEach(() => jest.useRealTimers());
const settle = () => jest.advanceTimersByTimeAsync(0);

test('Android gets one question at a time, and each only once', async () => {
  const answers = [askAndroid(notices), askAndroid(camera), askAndroid(notices)];
  await settle();
  expect(mockShown.map(({ rights }) => rights)).toEqual(['notices']);
  mockShown[0]!.answer({ notices: 'never_ask_again' });
  await settle();
  expect(mockShown.map(({ rights }) => rights)).toEqual(['notices', 'camera']);
  mockShown[1]!.answer({ camera: 'denied' });
  expect(await Promise.all(answers)).toEqual([false, true, false]);
});

test('a question that went with its window holds up no other', async () => {
  const lost = askAndroid(notices);
  const next = askAndroid(camera);
  await settle();
  comeBack();
  await jest.advanceTimersByTimeAsync(1000);
  expect(await lost).toBe(true);
  expect(mockShown.map(({ rights }) => rights)).toEqual(['notices', 'camera']);
  mockShown[1]!.answer({ camera: 'granted' });
  await next;
});
