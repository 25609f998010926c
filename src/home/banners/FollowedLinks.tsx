import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { report } from '@/foundation/analytics';
import { homeEvents } from '@/foundation/analytics/events/home';
import { afterGoals, navigate } from '@/foundation/navigation';
import { store, useAppDispatch } from '@/foundation/store';
import {
  setDeepLinkingHalviConsultantNotAvailable,
  setDeepLinkingPormotion,
  useStoredUtils,
} from '@/foundation/store/slices/utils';
import { strings } from '@/foundation/strings';
import { findPromotion } from '@/server/home';
import { useQueuedSheet } from '@/shared/window-queue/window-queue';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';

/** Opens the promotion that a link leads to, and says so where a link leads to nothing that this patient can see. */
export function FollowedLinks() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { promotionDeepLink, halviConsultantNotAvailable } = useStoredUtils();
  const problem = useQueuedSheet<string>();

  const followPromotion = useEffectEvent(async (id: string) => {
    const promotion = await findPromotion(id).catch(() => undefined);
    // Another link has come, or the patient has signed out.
    if (store.getState().utils.promotionDeepLink !== id) return;
    dispatch(setDeepLinkingPormotion(''));
    await afterGoals();
    // The patient may have gone on to another screen in the meantime.
    if (!navigation.isFocused()) return;
    if (!promotion) return problem.open(strings.errorWhenLoadingPromotion);
    report(homeEvents.promotionLinkOpened, promotion);
    navigate('new-consultants-screen', { promotion });
  });
  useEffect(() => {
    if (promotionDeepLink) void followPromotion(promotionDeepLink);
  }, [promotionDeepLink]);

  const sayNotAvailable = useEffectEvent(() => {
    dispatch(setDeepLinkingHalviConsultantNotAvailable(false));
    problem.open(strings.halvioConsultantNotAvailable);
  });
  useEffect(() => {
    if (halviConsultantNotAvailable) sayNotAvailable();
  }, [halviConsultantNotAvailable]);

  if (!problem.visible) return null;
  return <ErrorWindow state={problem} />;
}
