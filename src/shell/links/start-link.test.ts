import { beginWindow, takeStartLink } from './start-link';

test('each window of the app follows the link that has opened it, once', () => {
  const end = beginWindow();
  expect([takeStartLink(), takeStartLink()]).toEqual([true, false]);
  // Built anew for larger letters, before the old one ends.
  const endNext = beginWindow();
  end();
  expect(takeStartLink()).toBe(false);
  // Swiped away during a call.
  endNext();
  beginWindow();
  expect(takeStartLink()).toBe(true);
});
