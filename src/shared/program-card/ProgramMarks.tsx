import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { discountIcon, meditationIcon } from './icons';

/** The program holds recordings of the service's other app. */
export function Ribbon() {
  const rtl = useRtl();
  return (
    <View pointerEvents="none" style={styles.ribbon}>
      <VariantView variant="GreenBase" style={styles.stripe} />
      <Row variant="GreenBase" alignItems="center" style={[styles.tag, rtl ? styles.atRight : styles.atLeft]}>
        <AppIcon icon={meditationIcon} size={16} />
        <AppText look="tiny">{strings.containMeditationSessions}</AppText>
      </Row>
    </View>
  );
}

/** What members pay less. It keeps clear of the ribbon, which lies in the same corner. */
export function PlusBadge({ percentage, hasRibbon }: { percentage: number; hasRibbon: boolean }) {
  const side = useRtl() ? { right: across.close } : { left: across.close };
  return (
    <Row variant="Support-1/Base" alignItems="center" style={[styles.badge, side, hasRibbon && styles.lower]}>
      <AppIcon icon={discountIcon} size={16} />
      <AppText look="tiny" strong>
        {String(strings.formatString(strings.discountPercentage, { number: percentage }))}
      </AppText>
    </Row>
  );
}

const styles = StyleSheet.create({
  ribbon: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    borderTopLeftRadius: 9,
    borderTopRightRadius: 9,
    overflow: 'hidden',
  },
  stripe: { height: 4 },
  tag: { paddingHorizontal: across.close, paddingVertical: 2, gap: 2 },
  atLeft: { alignSelf: 'flex-start', borderBottomRightRadius: 10 },
  atRight: { alignSelf: 'flex-end', borderBottomLeftRadius: 10 },
  badge: {
    position: 'absolute',
    top: down.close,
    gap: across.tight,
    paddingHorizontal: across.close,
    paddingVertical: 2,
    borderRadius: corner.round,
  },
  lower: { top: down.far },
});
