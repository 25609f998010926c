import { AccessibilityInfo } from 'react-native';
import * as device from '../device';
import { say, textsIn } from '.';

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

test('a text in several colours is one text, and its neighbour another', () => {
  const drawn = (name: string, ...parts: (Node | string)[]) => {
    const node = document.createElementNS('phone', `RN:${name}`);
    node.append(...parts);
    return node;
  };
  const question = drawn('Paragraph', drawn('Text', 'What is '), drawn('Text', 'on your mind?'));
  const page = drawn('View', drawn('View', question), drawn('Paragraph'), drawn('Paragraph', 'Choose one'));
  expect(textsIn(page as never)).toEqual(['What is on your mind?', 'Choose one']);
});
