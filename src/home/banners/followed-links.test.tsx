/*
 * Puts links into the store, as if they had been followed, and checks what `FollowedLinks` makes
 * of them on the home screen. The tests look at two ends: the route or message that the patient
 * gets, and the store, where a link has to be cleared once it is dealt with. A link that stayed
 * there could open again later.
 */
import { act, screen, waitFor } from '@testing-library/react';
import { navigate, navigationRef } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import {
  setDeepLinkingHalviConsultantNotAvailable,
  setDeepLinkingPormotion,
} from '@/foundation/store/slices/utils';
import { strings } from '@/foundation/strings';
import { signedInService } from '@/server/testing';
import { openScreens } from '@/shell/testing';
import { idOf } from '@local-service/records';
import { FollowedLinks } from './FollowedLinks';

const service = signedInService();
/**
 * A function, so that each check sees the state of that moment.
 */
const links = () => store.getState().utils;

beforeEach(() => openScreens({ home: FollowedLinks }));

test('a link opens its promotion once', async () => {
  const _id = idOf('promotion', 'sleep');
  act(() => void store.dispatch(setDeepLinkingPormotion(_id)));
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.params).toMatchObject({ promotion: { _id } }));
  expect(links().promotionDeepLink).toBe('');
});

test('a patient who has gone on before it can open is left alone', async () => {
  // The delay keeps the promotion loading while the patient moves on to another screen.
  await service.fail({ path: 'v2.0/api/promotions', delayMs: 500 });
  act(() => void store.dispatch(setDeepLinkingPormotion(idOf('promotion', 'sleep'))));
  act(() => navigate('invite_friend'));
  // The route is checked only after the link is gone. Before that it would be right even if the
  // promotion were still to open.
  await waitFor(() => expect(links().promotionDeepLink).toBe(''));
  expect(navigationRef.getCurrentRoute()?.name).toBe('invite_friend');
});

test('one that can’t be opened says why, and doesn’t come back later', async () => {
  await service.fail({ path: 'v2.0/api/promotions', status: 500 });
  act(() => void store.dispatch(setDeepLinkingPormotion('p1')));
  await screen.findByText(strings.errorWhenLoadingPromotion);
  expect(links().promotionDeepLink).toBe('');
});

test('a consultant for companies only is explained to everybody else', async () => {
  act(() => void store.dispatch(setDeepLinkingHalviConsultantNotAvailable(true)));
  await screen.findByText(strings.halvioConsultantNotAvailable);
  expect(links().halviConsultantNotAvailable).toBe(false);
});
