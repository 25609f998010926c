import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { type ReactNode, useState } from 'react';
import { store } from '@/foundation/store';
import { setNoLoginUser } from '@/foundation/store/slices/utils';
import { type SortType, useConsultantReviews } from '@/server/consultants';
import { signedInService } from '@/server/testing';
import { renderIn } from '@/ui-kit/testing';
import { ConsultantProfileContext } from '../profile/ConsultantProfileHOC';
import { ProfileReviews, ProfileReviewTools } from './ProfileReviews';

const service = signedInService();
const path = 'api/rates/get-rates-paginated';

const review = { id: 'r', rate: 5, details: 'Kind', likesCount: 2, liked: false, patient: { name: 'Sara' } };
const reply = (data: object[], times?: number) =>
  service.fail({ path, status: 200, body: { data, page: 1, pageNumber: 1 }, times });
const counts = { totalRates: 4, fiveStarsCount: 3, threeStarsCount: 1 };

/** The part of a profile that reviews need. */
function Profile({ children }: { children: ReactNode }) {
  const [sortType, setSortType] = useState<SortType>('ASC');
  const [sortByLikesCount, setSortByLikesCount] = useState(false);
  const reviews = useConsultantReviews({ consultantId: 'c', sortType, sortByLikesCount });
  const state = { consultant: counts, reviews, sortType, setSortType, sortByLikesCount, setSortByLikesCount };
  return <ConsultantProfileContext value={state as never}>{children}</ConsultantProfileContext>;
}

const show = (pieces: ReactNode) => renderIn('en', <Profile>{pieces}</Profile>);
const button = (name: string | RegExp) => screen.getByRole('button', { name });
const like = (count: number, pressed: boolean) =>
  screen.findByRole('button', { name: `Like ${count}`, pressed });

afterEach(() => void store.dispatch(setNoLoginUser(false)));

test('a number of stars that brings nothing, or fails, can be taken back', async () => {
  await reply([review], 1);
  show(<ProfileReviews />);
  await screen.findByText('Kind');

  await reply([], 1);
  fireEvent.click(button('3 of 5 stars'));
  await screen.findByText('No reviews with these stars');
  await service.fail({ path, status: 404, times: 1 });
  fireEvent.click(button('5 of 5 stars'));
  await screen.findByText('Try again');
  await reply([review], 1);
  fireEvent.click(screen.getByText('Try again'));
  await screen.findByText('Kind');
  expect((await service.requests(path)).map(({ query }) => query.rate)).toEqual([undefined, '3', '5', '5']);
});

test('every control of the order shows the one that holds', async () => {
  await reply([review]);
  show(
    <>
      <ProfileReviewTools />
      <ProfileReviewTools />
    </>,
  );
  fireEvent.click(screen.getAllByRole('button', { name: 'Sort: Oldest' })[0]!);
  fireEvent.click(await screen.findByText('Most liked'));
  await waitFor(() => expect(screen.getAllByRole('button', { name: 'Sort: Most liked' })).toHaveLength(2));
  await waitFor(async () =>
    expect((await service.requests(path)).map(({ query }) => query.sortField)).toEqual([
      undefined,
      'likesCount',
    ]),
  );
});

test('a like shows at once, is sent once, and goes back when it fails', async () => {
  await reply([review]);
  await service.fail({ path: 'api/rates/like', status: 500, delayMs: 100, times: 1 });
  show(<ProfileReviews />);
  fireEvent.click(await like(2, false));
  fireEvent.click(await like(3, true));
  await screen.findByText(/can’t say whether this went through/);
  await like(2, false);
  expect(await service.requests('api/rates/like')).toMatchObject([{ body: { rateDocumentId: 'r' } }]);
  expect(await service.requests('api/rates/un-like')).toEqual([]);
});

test.each([
  ['is sent after the sign-in', false, 1],
  ['doesn’t become a second one', true, 0],
])('a guest’s like %s', async (_what, liked, sent) => {
  await reply([review], 1);
  await reply([{ ...review, likesCount: 3, liked }]);
  await service.fail({ path: 'api/rates/like', status: 200, body: {} });
  store.dispatch(setNoLoginUser(true));
  show(<ProfileReviews />);
  fireEvent.click(await like(2, false));
  const { isNoUserLoginModalOpen, noUserLoginModalOpenCallBack } = store.getState().utils;
  expect([isNoUserLoginModalOpen, await service.requests('api/rates/like')]).toEqual([true, []]);
  act(() => noUserLoginModalOpenCallBack!());
  act(() => void store.dispatch(setNoLoginUser(false)));
  await like(liked ? 3 : 4, true);
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(await service.requests('api/rates/like')).toHaveLength(sent);
  expect(await service.requests('api/rates/un-like')).toEqual([]);
});
