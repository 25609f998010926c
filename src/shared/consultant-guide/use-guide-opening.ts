import { report } from '@/foundation/analytics';
import { matchingEvents } from '@/foundation/analytics/events/matching';
import { useOpenProfile } from '@/shared/consultant-card/use-open-profile';

interface GuideOpening {
  consultantId: string;
  onFailure: () => void;
  /** Called just before the profile opens. */
  onPress?: () => void;
}

/** A suggested consultant's card and its button both lead to the profile, one at a time. */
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
