/*
 * Turns a press on a banner into the screen or link that its `type` stands for. The hook builds a
 * table of targets on each render, and `press` looks up the one for the item, after ruling out a
 * drag and a profile that is still opening. The card gets `isOpening` back to show that wait.
 */
import { type SharedValue } from 'react-native-reanimated';
import { report } from '@/foundation/analytics';
import { homeEvents } from '@/foundation/analytics/events/home';
import { navigate } from '@/foundation/navigation';
import { isSafeLink, openLink } from '@/platform/links';
import { BannersNavigationType } from '@/server/app-types';
import { type BannerRecord } from '@/server/home';
import { useOpenProfile } from '@/shared/consultant-card/use-open-profile';
import { introOf } from './banner-targets';
import { useServiceTargets } from './use-service-targets';

interface BannerPress {
  item: BannerRecord;
  isScrollingActive: SharedValue<boolean>;
  setShowErrorModal: (show: boolean) => void;
}

/** Leads to what a banner is about. */
export function useBannerPress({ item, isScrollingActive, setShowErrorModal }: BannerPress) {
  const services = useServiceTargets();
  // Called for banners without a consultant too, since hooks must run in the same order on each
  // render.
  const profile = useOpenProfile({ consultantId: item.consultant, setShowErrorModal });

  const openIntro = () => {
    const intro = introOf(item);
    if (intro) navigate('toMyGAD', intro);
  };

  const kinds = BannersNavigationType;
  // A type that isn't in the table gives `undefined`, and the press then opens nothing. The
  // entries below win over a service of the same key.
  const targets: Partial<Record<string, () => unknown>> = {
    ...services,
    // Checked again here because `mergeHomeBanners` asks `hasTarget` only about entries of the
    // plain banner kind, not about promotions.
    [kinds.URL]: () => isSafeLink(item.url) && openLink(item.url),
    [kinds.ConsultantProfile]: () => item.consultant && profile.open(),
    [kinds.Course]: () => navigate('course-details', { _id: item.course }),
    [kinds.Event]: () => navigate('mettingdetails', { eventId: item.event }),
    [kinds.Program]: () => navigate('program-details', { programId: item.program }),
    [kinds.Test]: openIntro,
  };
  return {
    isOpening: profile.isOpening,
    press() {
      // Comes before the report, so that a press that is ignored isn't counted either.
      if (isScrollingActive.get() || profile.isOpening) return;
      report(homeEvents.bannerPressed, item);
      targets[item.type]?.();
    },
  };
}
