import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, corner, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { openMap } from '@/server/session';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { turnRightIcon } from '../icons';

/** Degrees; missing where the pharmacy gives none. */
export type Place = { latitude?: number; longitude?: number };

/** Between the parts of an address. */
export const comma = () => (strings.getLanguage() === 'ar' ? '،' : ',');

/** Lets the patient choose a map for a branch. Nothing for one whose place isn't known. */
export function wayTo(address: string, { latitude, longitude }: Place) {
  if (latitude === undefined || longitude === undefined) return undefined;
  return () => void openMap(latitude, longitude, `${strings.durezarPharmacy}${comma()} ${address}`);
}

/** Says that a press shows the way. What is pressed stands around it. */
export function DirectionsPill() {
  const rtl = useRtl();
  return (
    <Row alignItems="center" variant="Blue03" style={styles.pill}>
      <View style={rtl && styles.mirrored}>
        <AppIcon icon={turnRightIcon} size={18} variant="BlueBase" variantType="stroke" />
      </View>
      <AppText look="note" strong variant="BlueBase">
        {strings.directions}
      </AppText>
    </Row>
  );
}

const styles = StyleSheet.create({
  pill: { height: tall.chip, borderRadius: corner.round, paddingHorizontal: across.near, gap: across.tight },
  mirrored: { transform: [{ scaleX: -1 }] },
});
