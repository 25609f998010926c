import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, TOUCH } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { RowSeparator } from '@/ui-kit/rows/RowSeparator';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { pinIcon } from './icons';

interface PlaceRowProps {
  name: string;
  onPress: () => void;
  /** Something else to press, at the end of the row. */
  children?: ReactNode;
}

/** A city or a branch to choose. */
export function PlaceRow({ name, onPress, children }: PlaceRowProps) {
  // `children` stand beside the touchable, not inside it, so pressing them doesn't also choose the
  // place.
  return (
    <>
      <Row alignItems="center" style={styles.row}>
        <Touchable activeOpacity={0.7} onPress={onPress} style={styles.place}>
          <Row alignItems="center" style={styles.words}>
            <AppIcon icon={pinIcon} variant="GrayBase" variantType="stroke" />
            <AppText look="body" style={styles.name}>
              {name}
            </AppText>
          </Row>
        </Touchable>
        {children}
      </Row>
      <RowSeparator noMargin />
    </>
  );
}

/** While the places are on their way. */
export const LoadingPlaces = () => (
  <View aria-busy>
    {Array.from({ length: 10 }, (_, at) => (
      <Row key={at} alignItems="center" style={styles.row}>
        <AppShimmerPlaceholder width={width(24)} height={width(24)} />
        <AppShimmerPlaceholder width={width(at % 2 ? 180 : 140)} />
      </Row>
    ))}
  </View>
);

/**
 * Heights scale with the screen but never fall below TOUCH. `place` repeats the row's least height
 * so that the whole height can be pressed, and its `flex: 1` leaves `children` at the end.
 */
const styles = StyleSheet.create({
  row: { minHeight: Math.max(TOUCH, height(72)), gap: across.near },
  place: { flex: 1, minHeight: Math.max(TOUCH, height(72)), justifyContent: 'center' },
  words: { gap: across.near },
  name: { flex: 1 },
});
