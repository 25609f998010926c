import { screen, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import * as clipboard from '@/platform/clipboard';
import { share } from '@/platform/share';
import { recorder } from '@/platform/sinks';
import { signedInService } from '@/server/testing';
import { inFront, openScreen, openScreens, press } from '@/shell/testing';
import { ReferrealKeyComponent } from '.';

jest.mock('@/platform/share', () => ({ share: jest.fn(async () => ({})) }));

const service = signedInService();
const shared = jest.mocked(share);

test('a press copies the code once and reports itself each time; the invitation names code and amount', async () => {
  const copy = jest.spyOn(clipboard, 'setText').mockResolvedValue(true);
  recorder.clear();
  await openScreen('invite_friend');
  await screen.findByText('NOURA20');
  await press('Copy the code NOURA20', 2);
  await screen.findByText(strings.copiedSuccess);
  expect(copy.mock.calls).toEqual([['NOURA20']]);
  expect(recorder.calls.filter(({ arguments: [name] }) => name === 'Promo Code copied')).toHaveLength(4);
  await press(strings.inviteNow);
  expect(shared).toHaveBeenLastCalledWith({ text: expect.stringMatching(/NOURA20.* 20 /) });
});

test.each([
  ['is refused', { status: 400 }],
  ['names no amount', { status: 200, body: { promocode: 'X' } }],
])('a code that %s gives nothing away, and its message leads back once', async (_, reply) => {
  shared.mockClear();
  await service.fail({ path: 'api/promo-codes/gifted', ...reply });
  await openScreen('invite_friend');
  await screen.findByText(strings.someThingWentWrong);
  await press(strings.inviteNow);
  expect(shared).not.toHaveBeenCalled();
  await press(strings.close);
  await waitFor(() => expect(inFront()?.name).toBe('home-bottom-tabs'));
});

test('only what is rewarded is a step; a figure that is missing is 0', async () => {
  await service.fail({ path: 'api/app-settings', status: 200, body: { sharedPromoCodeBookingCashBack: 25 } });
  await service.fail({
    path: 'v2.0/api/patient-promo-codes-cashback/redeemable-cashback',
    status: 200,
    body: { total: 40 },
  });
  await openScreen('invite_friend');
  await screen.findByText(/25 riyals/);
  expect(screen.queryByText(strings.stepOneTitle)).toBeNull();
  await waitFor(() =>
    expect(screen.getAllByRole('img', { name: /^\d+ / }).map((figure) => figure.textContent)).toEqual([
      '0',
      '40',
      '0',
      '0',
    ]),
  );
});

test('a link that hasn’t come yet is asked for at the press; without one a message says so', async () => {
  shared.mockClear();
  openScreens({ host: ReferrealKeyComponent });
  await service.fail({ path: 'api/referralLink', status: 500, times: 1 });
  await press(strings.shareNow);
  await screen.findByText(strings.someThingWentWrong);
  expect(shared).not.toHaveBeenCalled();
  await press(strings.shareNow);
  await waitFor(() => expect(shared).toHaveBeenCalledTimes(1));
  expect(shared.mock.lastCall![0].text).toMatch(`\n ${store.getState().myReferralKey.link}`);
});
