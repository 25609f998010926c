/*
 * Renders single banner cards and checks which screen a press leads to. The real navigation is
 * replaced by a stub that writes each `navigate` call into `opened`, so a test compares that list
 * with the target it expects. What a card decides by is set up beforehand: the user in the store,
 * the policies in the query cache, and the drag flag behind `isScrollingActive`.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { type SharedValue } from 'react-native-reanimated';
import { navigationRef } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import { setNoLoginUser } from '@/foundation/store/slices/utils';
import { recorder } from '@/platform/sinks';
import { readBanner } from '@/server/home/records';
import { insuranceListKey } from '@/server/insurance';
import { queryClient } from '@/server/query';
import { signedInService } from '@/server/testing';
import { renderIn } from '@/ui-kit/testing';
import { BannerGuidCard } from './BannerGuidCard';
import { HalvioPlusCard } from './HalvioPlusCard';

signedInService();
const opened: [name: string, params?: object][] = [];
let isDragged = false;
/**
 * Reads the variable at each call, so a test can end a drag without rendering the card again.
 */
const isScrollingActive = { get: () => isDragged } as SharedValue<boolean>;

beforeAll(() => {
  navigationRef.current = {
    isReady: () => true,
    getCurrentRoute: () => ({ name: 'home' }),
    navigate: (name: string, params?: object) => opened.push([name, params]),
  } as unknown as typeof navigationRef.current;
});
beforeEach(() => {
  // Emptied in place, because the stub goes on pushing into this same array.
  opened.length = 0;
  isDragged = false;
  recorder.clear();
  store.dispatch(setNoLoginUser(false));
});

const press = () => fireEvent.click(screen.getByRole('button'));
const change = (payload: object) => store.dispatch({ type: 'update-user-info', payload });

/**
 * Written in the shape of an infinite query, with pages and their parameters, as the cache holds a
 * list that is loaded page by page.
 */
const savePolicy = (insuranceCompanyName: string) =>
  queryClient.setQueryData(insuranceListKey(), {
    pages: [{ data: [{ _id: 'policy', insuranceCompanyName }] }],
    pageParams: [1],
  });
/**
 * `cchi` carries the `_id` of the saved policy, and `coversInsurance` is the text 'true', not a
 * boolean.
 */
const covered = (adult: boolean) => [
  'new-consultants-screen',
  { insuranceData: { coversInsurance: 'true', cchi: 'policy', adult } },
];
const policies = ['insurance-list-screen', undefined];

test.each<[string, () => unknown, unknown[]]>([
  ['no known policy', () => {}, policies],
  ['a policy that pays here', () => savePolicy('TAWUNIYA'), covered(true)],
  ['one of another insurer', () => savePolicy('Somebody'), policies],
  [
    'a minor',
    () => {
      savePolicy('TAWUNIYA');
      // Born on 1 January ten years back, the patient is 10 on any day of the current year: in
      // 2030 the date is 01/01/2020.
      change({ date_of_birth: `01/01/${new Date().getFullYear() - 10}` });
    },
    covered(false),
  ],
  [
    'a guest on a device that knows a policy',
    () => {
      savePolicy('TAWUNIYA');
      store.dispatch(setNoLoginUser(true));
    },
    policies,
  ],
])('the insurance banner, with %s', (_name, prepare, target) => {
  prepare();
  renderIn('en', <BannerGuidCard item={readBanner({ type: 'insurance' })} {...{ isScrollingActive }} />);
  press();
  expect(opened).toEqual([target]);
});

test('the end of a drag neither opens nor counts as a tap', () => {
  isDragged = true;
  renderIn(
    'en',
    <BannerGuidCard item={readBanner({ type: 'patient-referral' })} {...{ isScrollingActive }} />,
  );
  press();
  // The analytics recorder has to stay empty too, so a drag isn't counted as interest in the
  // banner.
  expect([opened, recorder.calls]).toEqual([[], []]);
  isDragged = false;
  press();
  expect(opened).toEqual([['invite_friend', undefined]]);
});

test('the membership opens once, on the page that the patient has been given', async () => {
  change({ halvioPlusFlow: 'FLOW_C' });
  renderIn('en', <HalvioPlusCard item={readBanner({ _id: 'b1' })} {...{ isScrollingActive }} />);
  press();
  // The second press comes before anything is awaited, while the first may still be opening the
  // page.
  press();
  await waitFor(() => expect(opened).toEqual([['halvioPlus', { halvioPlusFlow: 'FLOW_C' }]]));
});
