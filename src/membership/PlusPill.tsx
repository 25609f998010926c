/*
 * Draws a small rounded pill with the word for plus in it. The background and the lettering swap
 * as a pair: white on blue by default, blue on white with `isWhite`, so change both conditions
 * together.
 */
import { StyleSheet } from 'react-native';
import { across, corner } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';

/** Stands behind the app's name: together they are the membership's. */
export const PlusPill = ({ isWhite = false }: { isWhite?: boolean }) => (
  <VariantView variant={isWhite ? 'white' : 'BlueBase'} style={styles.pill}>
    <AppText look="badge" weight="700" variant={isWhite ? 'BlueBase' : 'white'}>
      {strings.plus}
    </AppText>
  </VariantView>
);

const styles = StyleSheet.create({
  pill: { paddingHorizontal: across.close, borderRadius: corner.round },
});
