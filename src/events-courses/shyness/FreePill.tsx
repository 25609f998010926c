/*
 * A small round-cornered green badge with the `free3` wording. It takes no props, so the banner
 * and the section of the scale show the same one.
 */
import { StyleSheet } from 'react-native';
import { across, corner } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';

export const FreePill = () => (
  <VariantView variant="Green02" style={styles.pill}>
    <AppText look="badge">{strings.free3}</AppText>
  </VariantView>
);

const styles = StyleSheet.create({
  pill: { borderRadius: corner.round, paddingHorizontal: across.close, paddingVertical: 2 },
});
