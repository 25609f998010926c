import { AccessibilityInfo } from 'react-native';
import * as device from '../device';
import { say } from '.';

test('what names a page and is its news as well is said once, whichever comes first', () => {
  jest.replaceProperty(device, 'isPhoneApp', true);
  jest.useFakeTimers();
  const announce = jest.fn();
  Object.assign(AccessibilityInfo, { announceForAccessibilityWithOptions: announce });
  say('No internet');
  say('No internet. Look at your connection');
  say('No internet');
  expect(announce.mock.calls.map(([text]) => text)).toEqual(['No internet', 'Look at your connection']);
  jest.advanceTimersByTime(1000);
  say('No internet');
  expect(announce).toHaveBeenCalledTimes(3);
  jest.useRealTimers();
});
