import { act, fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';
import { renderIn } from '@/ui-kit/testing';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { TimeSheet } from './TimeSheet';

function Host() {
  const state = useSheet<string>();
  const [time, setTime] = useState('08:00');
  return (
    <>
      <button onClick={() => state.open(time)}>{time}</button>
      <TimeSheet
        state={state}
        title="Time"
        answer="Set"
        onChoose={(next) => (setTime(next), state.close())}
      />
    </>
  );
}

test('wheels that turn in the same moment all count', async () => {
  renderIn('en', <Host />);
  fireEvent.click(screen.getByText('08:00'));
  const wheels = ['Hour', 'Minute', 'Morning or afternoon'].map((name) =>
    screen.findByRole('listbox', { name }),
  );
  const turned = await Promise.all(wheels);
  act(() => {
    for (const wheel of turned) {
      wheel.dispatchEvent(new KeyboardEvent('keydown', { key: 'ArrowDown', bubbles: true }));
    }
  });
  fireEvent.click(screen.getByText('Set'));
  await screen.findByText('21:01');
});
