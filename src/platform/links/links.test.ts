import { isSafeLink, onLink, openLink } from '.';

test('own links stay in the page, others open a new one, scripts are refused', async () => {
  const open = jest.spyOn(window, 'open').mockReturnValue(null);
  const heard = jest.fn();
  const stop = onLink(heard);
  expect(await openLink('halvioapp://ar/tests/gad')).toBe(true);
  expect(await openLink('https://example.com/article')).toBe(true);
  expect(await openLink('javascript:alert(1)')).toBe(false);
  expect(await openLink('http://')).toBe(false);
  expect(heard.mock.calls).toEqual([['halvioapp://ar/tests/gad']]);
  expect(open.mock.calls.map(([url]) => String(url))).toEqual(['https://example.com/article']);
  stop();
});

test('among addresses from outside only web pages and own links are safe', () => {
  const safe = ['https://example.com', 'halvioapp://ar/tests/gad'];
  const unsafe = ['', 'http://example.com', 'tel:911', 'intent://x#Intent;end', ' https:', 'https://'];
  expect([...safe, ...unsafe].filter(isSafeLink)).toEqual(safe);
});
