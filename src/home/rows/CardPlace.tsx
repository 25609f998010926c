import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { across } from '@/foundation/look';

interface CardPlaceProps {
  /** Its cards stand in columns. */
  isWide?: boolean;
  children: ReactNode;
}

/** Where a card of the home stands. In a wide window it doesn't become a thin strip. */
export const CardPlace = ({ isWide = false, children }: CardPlaceProps) => (
  <View style={[styles.place, !isWide && styles.narrow]}>{children}</View>
);

const styles = StyleSheet.create({
  place: { width: '100%', paddingHorizontal: across.edge },
  narrow: { maxWidth: 640, alignSelf: 'center' },
});
