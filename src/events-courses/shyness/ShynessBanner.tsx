/*
 * A card that fades in over the trailer's screen and leads to the shyness scale. A press does not
 * navigate at once: it hands `openScale` to `slideOut`, and the host moves its screen away before
 * it calls the function. `openScale` then reports the opening and puts the scale in place of the
 * current screen.
 */
import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { useReplaceThis } from '@/foundation/navigation/hooks';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { FadeIn } from '@/platform/motion';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { arrowLeft, arrowRight } from '@/ui-kit/icons/arrows';
import { shynessIcon } from '@/ui-kit/icons/scales';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { FreePill } from './FreePill';
import { useOpenScale } from './use-open-scale';

interface ShynessBannerProps {
  /** Slides the screen that it stands on out of sight, and then does what follows. */
  slideOut: (afterwards: () => void) => void;
}

/** Offers the free scale to those who look at the trailer of its course. */
export function ShynessBanner({ slideOut }: ShynessBannerProps) {
  // Needed for the arrow alone: it stands at the end of the row and has to point left where the
  // text runs from right to left.
  const rtl = useRtl();
  // In place of the trailer: the way back from the scale leads to the course.
  const openScale = useOpenScale(useReplaceThis());
  return (
    <FadeIn duration={700}>
      <Touchable activeOpacity={0.8} onPress={() => slideOut(openScale)}>
        <Row variant="WhiteBase" alignItems="center" style={styles.card}>
          <VariantView variant="Support-3/Base" style={styles.disc}>
            <AppIcon icon={shynessIcon} size={32} />
          </VariantView>
          <View style={styles.texts}>
            <Row alignItems="center" style={styles.title}>
              <AppText look="text" strong style={styles.name}>
                {strings.shynessScale}
              </AppText>
              <FreePill />
            </Row>
            <AppText look="note" variant="Black02">
              {strings.ShynessScaleMessage}
            </AppText>
          </View>
          <AppIcon icon={rtl ? arrowLeft : arrowRight} />
        </Row>
      </Touchable>
    </FadeIn>
  );
}

/**
 * The disc is a circle because its radius, 28, is half of its side, 56, and all three go through
 * the same `width`. `flex: 1` gives the texts the space left between the disc and the arrow.
 * `flexShrink` lets a long name give way, so that it does not push the pill out of the row.
 */
const styles = StyleSheet.create({
  card: { padding: across.near, gap: across.near, borderRadius: corner.sheet },
  disc: {
    width: width(56),
    height: width(56),
    borderRadius: width(28),
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { flex: 1, gap: down.tight },
  title: { gap: across.close },
  name: { flexShrink: 1 },
});
