import { useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { report } from '@/foundation/analytics';
import { profileEvents } from '@/foundation/analytics/events/consultant-profile';
import { useConsultantProfileContext } from '@/foundation/contexts';
import { useRtl } from '@/foundation/language';
import { width } from '@/foundation/sizing';
import { consultantLink } from '@/foundation/share-links';
import { strings } from '@/foundation/strings';
import { share } from '@/platform/share';
import { AppToolTip } from '@/ui-kit/button/AppToolTip';
import { blackShareIcon } from '@/ui-kit/icons/community';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { Touchable } from '@/ui-kit/view/Touchable';
import { consultantName } from './consultant-name';

/** Gives away the link to the profile. A browser that can't share copies it, and the button says so. */
export function ShareButton({ style }: { style: StyleProp<ViewStyle> }) {
  const { consultant } = useConsultantProfileContext();
  const rtl = useRtl();
  const [isCopied, setIsCopied] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  if (!consultant) return null;

  const giveAway = async () => {
    report(profileEvents.shared, {
      ...consultant,
      name: consultantName(consultant),
      subjects: consultant.subspecialties ?? [],
    });
    try {
      const { copied } = await share({ link: consultantLink(consultant._id) });
      if (!copied) return;
      clearTimeout(timer.current);
      setIsCopied(true);
      timer.current = setTimeout(setIsCopied, 2000, false);
    } catch {
      // The patient sees that nothing was shared, and can press again.
    }
  };
  return (
    <Touchable activeOpacity={0.7} aria-label={strings.shareConsultant} onPress={() => void giveAway()}>
      <Animated.View style={style}>
        <AppIcon icon={blackShareIcon} size={20} variant="white" variantType="stroke" />
      </Animated.View>
      <AppToolTip show={isCopied} style={[styles.tip, rtl && styles.tipFromLeft]} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tip: { top: width(44) },
  // The button stands at the edge of the window.
  tipFromLeft: { left: 0, right: undefined },
});
