import { fireEvent, screen, waitFor } from '@testing-library/react';
import { strings } from '@/foundation/strings';
import { signedInService } from '@/server/testing';
import { openSheet, press } from '@/shell/testing';
import { RatingSheet } from './RatingSheet';

signedInService();

test('stars and words stay until they have arrived', async () => {
  const replies = [() => Promise.reject(new Error()), () => Promise.resolve()];
  const onSend = jest.fn(() => replies.shift()!());
  const onSent = jest.fn();
  openSheet<string>(
    (state) => (
      <RatingSheet
        state={state}
        subject="a walk"
        title="Rate the walk"
        question="How was it?"
        onSend={onSend}
        onSent={onSent}
      />
    ),
    'walk',
  );
  const field = await screen.findByRole<HTMLTextAreaElement>('textbox');
  const write = (text: string) => fireEvent.change(field, { target: { value: text } });
  write(' ');
  expect(field.value).toBe('');
  write('Write to me@example.com');
  await press('Rate');
  await screen.findByText(strings.cannotShare);
  expect(onSend).not.toHaveBeenCalled();

  write('Good ');
  fireEvent.click(screen.getByRole('radio', { name: 'Okay' }));
  await press('Rate');
  await screen.findByText(strings.someThingWentWrong);
  expect(field.value).toBe('Good ');
  expect(onSent).not.toHaveBeenCalled();

  await press('Rate', 2);
  await waitFor(() => expect(screen.queryByRole('textbox')).toBeNull());
  expect(onSend).toHaveBeenCalledTimes(2);
  expect(onSent.mock.calls).toEqual([['walk', { rate: 2, comment: 'Good ', secondRate: 5 }]]);
});
