import { act, fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';
import { Text } from 'react-native';
import { renderIn } from '@/ui-kit/testing';
import { AppRnBottomSheetWithExternalClosing } from './AppRnBottomSheet';

beforeEach(() => jest.useFakeTimers());
const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

test.each([
  ['from outside', () => fireEvent.click(screen.getByText('Close it'))],
  ['by the back key, twice', () => [1, 2].forEach(() => fireEvent.keyUp(window, { key: 'Escape' }))],
])('closed %s, a sheet lets its host act first and reports once', async (_name, close) => {
  const calls: string[] = [];
  function Host() {
    const [isOpenModal, setIsOpenModal] = useState(true);
    const [forceClose, setForceClose] = useState(false);
    return (
      <>
        <Text onPress={() => setForceClose(true)}>Close it</Text>
        <Text>{forceClose ? 'closing' : 'idle'}</Text>
        <AppRnBottomSheetWithExternalClosing
          {...{ isOpenModal, forceClose, setForceClose }}
          doFunkBeforeClosing={() => calls.push('before')}
          onClose={() => (calls.push('closed'), setIsOpenModal(false))}
        >
          <Text>Slots</Text>
        </AppRnBottomSheetWithExternalClosing>
      </>
    );
  }
  renderIn('en', <Host />);
  await pass(1000);
  screen.getByRole('dialog');

  close();
  await pass(100);
  expect(calls).toEqual(['before']);
  await pass(700);
  expect(calls).toEqual(['before', 'closed']);
  expect(screen.queryByRole('dialog')).toBeNull();
  screen.getByText('idle');
});
