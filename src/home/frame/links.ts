import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { patientId } from '@/foundation/here';
import { afterGoals, navigate } from '@/foundation/navigation';
import { type DeepLinkingScreen } from '@/foundation/navigation/deep-linking-screens';
import { useRootNavigation, useWhenInFront } from '@/foundation/navigation/hooks';
import { TabsLabel } from '@/foundation/navigation/tabs';
import { useAppDispatch, useAppSelector } from '@/foundation/store';
import {
  setDeepLinkingBusinessEmployeeMagicToken,
  setDeepLinkingScreen,
  setDeepLinkingZiridu,
  useStoredUtils,
} from '@/foundation/store/slices/utils';
import { strings } from '@/foundation/strings';
import { verifyEmployeeTokenApi } from '@/server/business';
import { errorText, gotNoReply } from '@/server/failures';
import { updateStoredPatient } from '@/server/patient';
import { withAccount } from '@/shared/guest-step';
import { type HomeSectionIndex, sectionOfLink } from './sections';

/** Follows links to what the home shows or opens, each once, wherever the patient is and whatever section is chosen. */
export function useLinkTargets(choose: (section: HomeSectionIndex) => void) {
  const dispatch = useAppDispatch();
  const { deepLinkingScreen, ziriduDeepLink, ...links } = useStoredUtils();
  const { promotionDeepLink, halviConsultantNotAvailable, isDeepLinkingClinicId } = links;
  const openInstant = useOpenInstant();
  const { showInstantConsultModal } = useHomeParams();

  const followScreen = useEffectEvent((target: DeepLinkingScreen) => {
    // The tabs open this one.
    if (target === 'all_community') return;
    dispatch(setDeepLinkingScreen(''));
    goHome();
    const section = sectionOfLink(target);
    if (section > 0) choose(section as HomeSectionIndex);
    else if (target === 'instance') openInstant();
    else navigate('new-consultants-screen');
  });
  useEffect(() => {
    if (deepLinkingScreen) followScreen(deepLinkingScreen);
  }, [deepLinkingScreen]);

  useEffect(() => {
    if (!ziriduDeepLink) return;
    dispatch(setDeepLinkingZiridu(false));
    goHome();
    navigate('ziriduMedicalTestPackage');
  }, [dispatch, ziriduDeepLink]);

  // The first section holds the promotions and the clinics, and says what could not be opened. They take their link
  // once the home is in front.
  const showFirst = useEffectEvent(() => choose(0));
  useEffect(() => {
    if (!promotionDeepLink && !halviConsultantNotAvailable && !isDeepLinkingClinicId) return;
    goHome();
    showFirst();
  }, [promotionDeepLink, halviConsultantNotAvailable, isDeepLinkingClinicId]);
  useEffect(() => {
    if (showInstantConsultModal) showFirst();
  }, [showInstantConsultModal]);
}

/**
 * A company's link makes its employees members and leads to the company's consultants. Each token is checked once;
 * only one that got no answer waits for the next visit or the connection.
 */
export function useEmployeeLink(showError: (message?: string) => void, hideError: () => void) {
  const dispatch = useAppDispatch();
  const navigation = useRootNavigation();
  const isConnected = useAppSelector(({ network }) => network.isConnected);
  const { businessEmployeeMagicToken: token } = useStoredUtils();
  const [isBusy, setBusy] = useState(false);
  const running = useRef('');
  const keep = (kept: string) => dispatch(setDeepLinkingBusinessEmployeeMagicToken(kept));

  const arrive = useEffectEvent(() => {
    goHome();
    if (!patientId()) {
      keep('');
      // Closing the sign-in sheet gives the link up.
      withAccount(() => keep(token));
    } else if (!isConnected) showError(strings.makeSureYourConnected);
  });
  useEffect(() => {
    if (token) arrive();
  }, [token]);

  const checkBusinessEmployeeMagicToken = async () => {
    const id = patientId();
    if (!id || running.current === token) return;
    running.current = token;
    setBusy(true);
    // What was said about the last try, such as a missing connection, would still stand here after this one.
    hideError();
    try {
      const companyId = await verifyEmployeeTokenApi(token);
      keep('');
      if (companyId) {
        updateStoredPatient(id, { company: companyId, halvioBusinessVerified: true });
        await afterGoals();
        if (navigation.isFocused()) {
          navigate('new-consultants-screen', { isCompanyConsultants: true, companyId });
        }
      } else showError();
    } catch (failure) {
      if (!gotNoReply(failure)) keep('');
      showError(errorText(failure));
    } finally {
      running.current = '';
      setBusy(false);
    }
  };
  useWhenInFront(() => {
    if (token && isConnected) void checkBusinessEmployeeMagicToken();
  }, [token, isConnected]);

  return isBusy;
}

/** What other screens ask of the home. */
type HomeParams = { showInstantConsultModal?: boolean; isInstantOfferEligible?: boolean };

export const useHomeParams = (): HomeParams =>
  useRoute<RouteProp<Record<string, HomeParams | undefined>>>().params ?? {};

export function useOpenInstant() {
  const { isInstantOfferEligible = false } = useHomeParams();
  return () => navigate('instant-consultants-screen', { isInstantOfferEligible });
}

/** Brings the home to the front. What opens next lies over it, so that the way back leads here. */
const goHome = () => navigate('home-bottom-tabs', { screen: TabsLabel.HOME });
