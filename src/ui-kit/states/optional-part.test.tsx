import { act, screen } from '@testing-library/react';
import { store } from '@/foundation/store';
import { renderIn } from '@/ui-kit/testing';
import { OptionalPart } from '@/ui-kit/states/OptionalPart';

const setConnected = (payload: boolean) =>
  act(() => void store.dispatch({ type: 'set_internet_Connection', payload }));

test('a part that can’t be fetched leaves the page standing, and comes with the connection', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  let isThere = false;
  const Part = () => {
    if (!isThere) throw new Error('offline');
    return <p>part</p>;
  };
  setConnected(false);
  renderIn(
    'en',
    <>
      <p>page</p>
      <OptionalPart>
        <Part />
      </OptionalPart>
    </>,
  );
  screen.getByText('page');
  isThere = true;
  setConnected(true);
  screen.getByText('part');
});
