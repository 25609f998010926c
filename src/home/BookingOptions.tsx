import { type RouteProp, TabActions, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { lazy } from '@/foundation/lazy';
import { DEEP_LINKING_SCREENS } from '@/foundation/navigation/deep-linking-screens';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { TabsLabel } from '@/foundation/navigation/tabs';
import { useAppDispatch } from '@/foundation/store';
import { setDeepLinkingScreen, useStoredUtils } from '@/foundation/store/slices/utils';
import { NoInternetModal } from '@/ui-kit/sheets/NoInternetModal';
import { useModalState } from '@/ui-kit/sheets/use-modal-state';

const BookingOptionsList = lazy(() => import('@/booking/options/BookingOptionsList'));

type HomeParams = { showInstantConsultModal?: boolean; isInstantOfferEligible?: boolean };

/** The ways into a booking, and what other screens and links ask of them. */
export function BookingOptions() {
  const navigation = useRootNavigation();
  const dispatch = useAppDispatch();
  const { params = {} } = useRoute<RouteProp<Record<string, HomeParams | undefined>>>();
  const { deepLinkingScreen } = useStoredUtils();
  const noConnection = useModalState();

  const openInstant = () =>
    navigation.navigate('instant-consultants-screen', {
      isInstantOfferEligible: params.isInstantOfferEligible === true,
    });

  const isLinked = deepLinkingScreen === DEEP_LINKING_SCREENS.instance;
  const followLink = useEffectEvent(() => {
    dispatch(setDeepLinkingScreen(''));
    // Under the new screen, so that the way back leads here.
    navigation.dispatch(TabActions.jumpTo(TabsLabel.HOME));
    openInstant();
  });
  useEffect(() => {
    if (isLinked) followLink();
  }, [isLinked]);

  return (
    <>
      <BookingOptionsList
        setErrorModal={noConnection.onShow}
        setShowInstantConsultModal={openInstant}
        isInstantWanted={params.showInstantConsultModal}
        onInstantOpened={() => navigation.setParams({ showInstantConsultModal: false } as object)}
      />
      <NoInternetModal show={noConnection.show} isGoBack={false} onClose={noConnection.onClose} />
    </>
  );
}
