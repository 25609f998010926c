import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { setNoLoginUser } from '@/foundation/store/slices/utils';
import { strings } from '@/foundation/strings';
import { AlertHost } from '@/platform/alert';
import { FavItemTypes } from '@/server/app-types';
import { consultantKey, favouritesKey, readConsultant } from '@/server/consultants';
import { newProgramsKey, programItem, type ProgramRecord, readProgram, usePrograms } from '@/server/programs';
import { queryClient } from '@/server/query';
import { signedInService } from '@/server/testing';
import { ProgramCard } from '@/shared/program-card/ProgramCard';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { renderIn } from '@/ui-kit/testing';
import { showMark } from './show-mark';

const service = signedInService();
// A change of language would load the lists again.
beforeEach(() => void store.dispatch({ type: 'set-language-rtl', payload: false }));

const one = readProgram({ _id: '63a2f550f5e025e3a50cc6c7', name: 'A life with meaning' });
const pageOf = (...data: unknown[]) => ({ pages: [{ data, page: 1, pageNumber: 1 }], pageParams: [1] });
const inFavourites = () =>
  queryClient
    .getQueryData<ReturnType<typeof pageOf>>(favouritesKey(FavItemTypes.program))
    ?.pages.flatMap(({ data }) => (data as ProgramRecord[]).map(({ _id }) => _id));

function List() {
  const { data = [] } = usePrograms(false);
  return data.map((item) => <ProgramCard key={item._id} item={item} />);
}

function loaded(isFav: boolean) {
  queryClient.setQueryData(newProgramsKey(undefined, ''), pageOf({ ...one, isFav }));
  queryClient.setQueryData(favouritesKey(FavItemTypes.program), pageOf(...(isFav ? [one] : [])));
}

/** Presses the heart with this label. It changes in the next moment. */
async function press(label: 'addToFav' | 'removeFromFav') {
  // Found by its label, which is quick: the presses of one change must come close together.
  const heart = await screen.findByLabelText(strings[label]);
  await act(async () => {
    fireEvent.click(heart);
    await new Promise((resolve) => setTimeout(resolve, 5));
  });
}
const sent = () => service.requests('api/favorites/:change');

test('a heart follows each press at once, and the last one is sent even if its screen has gone', async () => {
  loaded(false);
  const { unmount } = renderIn('en', <List />);
  await press('addToFav');
  expect(inFavourites()).toEqual([one._id]);
  await press('removeFromFav');
  await press('addToFav');
  expect(await sent()).toEqual([]);
  unmount();
  await waitFor(async () => expect(await sent()).toHaveLength(1));
  expect(await sent()).toMatchObject([
    { path: 'api/favorites/add', body: { itemType: 'program', itemId: one._id } },
  ]);
});

test('a mark is saved even if the patient leaves the app at once', async () => {
  loaded(false);
  renderIn('en', <List />);
  await press('addToFav');
  expect(queryClient.isMutating()).toBe(0);
  const visibility = jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
  expect(queryClient.isMutating()).toBe(1);
  visibility.mockRestore();
  await waitFor(async () => expect(await sent()).toHaveLength(1));
});

test('a removal that fails brings the card back and says so, though the pressed card is gone', async () => {
  await service.fail({ path: 'api/favorites/remove', status: 500 });
  loaded(true);
  const item = { ...programItem(one), isFav: true };
  const { rerender } = renderIn('en', <ProgramCard item={item} fromFavorite />);
  await press('removeFromFav');
  expect(inFavourites()).toEqual([]);
  rerender(<AlertHost Window={SheetWindow} />);
  expect(await screen.findByRole('dialog', { name: strings.someThingWentWrong })).toBeTruthy();
  expect(inFavourites()).toEqual([one._id]);
});

test('an item that was never a favourite doesn’t become one because a request fails', async () => {
  await service.fail({ path: 'api/favorites/remove', status: 500 });
  loaded(false);
  renderIn('en', <List />);
  await press('addToFav');
  await press('removeFromFav');
  expect(await screen.findByText(strings.someThingWentWrong)).toBeTruthy();
  expect(inFavourites()).toEqual([]);
  expect(screen.getByRole('button', { name: strings.addToFav })).toBeTruthy();
});

test('a guest signs in before anything is shown or sent', async () => {
  loaded(false);
  store.dispatch(setNoLoginUser(true));
  renderIn('en', <List />);
  await press('addToFav');
  expect(store.getState().utils.isNoUserLoginModalOpen).toBe(true);
  expect(inFavourites()).toEqual([]);
  act(() => void store.dispatch(setNoLoginUser(false)));
});

test('a consultant is added to the list once, with the server’s own record, and is counted once', () => {
  const consultant = readConsultant({ _id: 'c1', cost: 400, profile_image: 'face.png', favCount: 7 });
  const item = { itemType: FavItemTypes.consultant, itemId: 'c1', isCounted: true };
  queryClient.setQueryData(consultantKey('c1'), consultant);
  queryClient.setQueryData(favouritesKey(FavItemTypes.consultant), pageOf());
  showMark(item, true);
  showMark(item, true);
  expect(queryClient.getQueryData(consultantKey('c1'))).toMatchObject({ isFav: true, favCount: 8 });
  expect(queryClient.getQueryData(favouritesKey(FavItemTypes.consultant))).toMatchObject({
    pages: [{ data: [{ _id: 'c1', cost: 400, profile_image: 'face.png' }] }],
  });
});
