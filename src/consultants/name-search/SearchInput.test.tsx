/*
 * Renders the search card inside the store and query providers it needs and checks that clearing
 * the field does not close it. The parent really holds `show`, so a blur that reached the card
 * would take it off the screen.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { Provider } from 'react-redux';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { queryClient } from '@/server/query';
import { SearchInput } from './SearchInput';

function Search() {
  const [show, setShow] = useState(true);
  return <SearchInput name="نورة" setName={() => {}} {...{ show, setShow }} />;
}

/** Like a browser: pressing anything that takes no focus takes it from the field, unless the press is caught. */
function press(target: HTMLElement) {
  // `fireEvent.mouseDown` returns false once a handler has called `preventDefault`, so the blur is
  // left out just where a browser would leave it out.
  if (fireEvent.mouseDown(target)) act(() => (document.activeElement as HTMLElement).blur());
  fireEvent.click(target);
}

test('the cross empties the field, and the card stays for the next name', () => {
  render(
    <Provider store={store}>
      <QueryClientProvider client={queryClient}>
        <Search />
      </QueryClientProvider>
    </Provider>,
  );
  const field = screen.getByLabelText(strings.searchForConsultant);
  act(() => field.focus());
  press(screen.getByLabelText(strings.clear));
  // Had the press blurred the field, `setShow(false)` would have removed it and this lookup would
  // throw.
  expect(screen.getByLabelText(strings.searchForConsultant)).toHaveProperty('value', '');
});
