import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { report } from '@/foundation/analytics';
import { membershipEvents } from '@/foundation/analytics/events/membership';
import { rotationStyle } from '@/foundation/constants';
import { useRtl } from '@/foundation/language';
import { across, corner, tall } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { startArrowIcon } from '@/ui-kit/icons/start-arrow-icon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { PlusPill } from '../PlusPill';
import { useIsPlusOffered } from './use-is-plus-offered';

/** Tells those who pay without the membership what it would give them. */
export function HalvioPlusBannerInsidePayment() {
  const navigation = useRootNavigation();
  const rtl = useRtl();
  const { BlackBase, Gray03 } = useColors();
  if (!useIsPlusOffered()) return null;
  const open = () => {
    report(membershipEvents.checkoutBannerPressed);
    navigation.navigate('halvioPlus', {});
  };
  return (
    <Touchable accessibilityRole="button" activeOpacity={0.7} onPress={open} style={styles.place}>
      <LinearGradient
        colors={['#E9F0FF', '#FFFFFF', '#FFF3E8']}
        start={{ x: rtl ? 1 : 0, y: 0 }}
        end={{ x: rtl ? 0 : 1, y: 1 }}
        style={[styles.card, { borderColor: Gray03 }]}
      >
        <Row alignItems="center" justifyContent="space-between" style={styles.row}>
          <Row alignItems="center" style={styles.words}>
            <AppText look="text" style={styles.text}>
              {`${strings.getFreeSessions} `}
              <AppText look="text" weight="700">
                {strings.halvio}
              </AppText>
            </AppText>
            <PlusPill />
          </Row>
          <AppIcon icon={startArrowIcon(BlackBase)} size={16} style={rotationStyle(!rtl)} />
        </Row>
      </LinearGradient>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  place: { marginHorizontal: across.edge },
  card: { borderWidth: 1, borderRadius: corner.box, paddingHorizontal: across.edge },
  row: { minHeight: tall.row, gap: across.edge },
  words: { flexShrink: 1, gap: across.tight },
  text: { flexShrink: 1 },
});
