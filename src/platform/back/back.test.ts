import { onBackPress } from '.';

const escape = () => window.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }));

test('the handler added last is asked first, and the next ones only until one has dealt with the press', () => {
  const asked: string[] = [];
  const add = (name: string, handles: boolean) =>
    onBackPress(() => {
      asked.push(name);
      return handles;
    });
  const removals = [add('screen', true), add('sheet', true), add('menu', false)];
  escape();
  expect(asked).toEqual(['menu', 'sheet']);
  removals[1]!();
  escape();
  expect(asked.slice(2)).toEqual(['menu', 'screen']);
  removals.forEach((remove) => remove());
  escape();
  expect(asked).toHaveLength(4);
});
