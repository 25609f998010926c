import { useEffect, useEffectEvent } from 'react';
import { navigate } from '@/foundation/navigation';
import { type DeepLinkingScreen } from '@/foundation/navigation/deep-linking-screens';
import { useAppDispatch } from '@/foundation/store';
import { setDeepLinkingScreen, setDeepLinkingZiridu, useStoredUtils } from '@/foundation/store/slices/utils';
import { goHome } from './go-home';
import { type HomeSectionIndex, sectionOfLink } from './sections';
import { useHomeParams, useOpenInstant } from './use-open-instant';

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
