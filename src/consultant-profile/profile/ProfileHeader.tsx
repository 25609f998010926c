import { type SharedValue } from 'react-native-reanimated';
import { report } from '@/foundation/analytics';
import { profileEvents } from '@/foundation/analytics/events/consultant-profile';
import { useRtl } from '@/foundation/language';
import { consultantLink } from '@/foundation/share-links';
import { useCustomInsets, width, widthForReAnimated } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { isIos, isPhoneApp } from '@/platform/device';
import { type ConsultantProfile } from '@/server/consultants';
import { TITLE_TOP, TitleHeader } from '@/shared/title-page/TitleHeader';
import { consultantName } from './consultant-name';

interface ProfileHeaderProps {
  consultant: ConsultantProfile;
  /** How far the page has been scrolled. */
  translationY: SharedValue<number>;
}

/** Takes in the name, which rises from below the picture, and turns blue. */
export function ProfileHeader({ consultant, translationY }: ProfileHeaderProps) {
  const name = consultantName(consultant);
  return (
    <TitleHeader
      title={name}
      top={useCustomInsets().top}
      translationY={translationY}
      distance={useCollapse().distance}
      ground="BlueBase"
      titleStart={width(16)}
      share={{
        link: consultantLink(consultant._id),
        label: strings.shareConsultant,
        onPress: () =>
          report(profileEvents.shared, { ...consultant, name, subjects: consultant.subspecialties ?? [] }),
      }}
    />
  );
}

/** The blue area, or the film's picture, behind the header. */
export const BANNER = width(220);
/** The consultant's picture stands half on it. */
export const PICTURE = width(86);

/** How far the page scrolls until the name has reached the header. */
export function useCollapse() {
  const { top } = useCustomInsets();
  const rtl = useRtl();
  const distance = widthForReAnimated(isPhoneApp && !isIos && rtl ? 270 : 260) - top;
  /** Above the name, below the picture. */
  return { distance, nameGap: top + distance + TITLE_TOP - BANNER - PICTURE / 2 };
}
