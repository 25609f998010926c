import { report } from '@/foundation/analytics';
import { matchingEvents } from '@/foundation/analytics/events/matching';
import { useOpenProfile } from '@/shared/consultant-card/use-open-profile';

interface GuideOpening {
  consultantId: string;
  onFailure: () => void;
  /** Called just before the profile opens. */
  onPress?: () => void;
}

/** The card and the button of a suggested consultant both open the profile, but only one at a time. */
export function useGuideOpening({ consultantId, onFailure, onPress }: GuideOpening) {
  const opening = { consultantId, onPress, isBookAgain: true, setShowErrorModal: onFailure };
  const card = useOpenProfile({
    ...opening,
    onFetched: () => report(matchingEvents.guideCardPressed, { consultantId }),
  });
  const button = useOpenProfile({
    ...opening,
    onFetched: () => report(matchingEvents.guideBookNowPressed, { consultantId }),
  });
  return { card, button, isOpening: card.isOpening || button.isOpening };
}
