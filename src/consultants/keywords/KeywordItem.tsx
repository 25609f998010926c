/*
 * Draws one search word as a rounded chip and passes the word's text, not its id, to setItem when
 * tapped. Without a backgroundColor the chip lets its surroundings show through.
 */
import { StyleSheet, View } from 'react-native';
import { width } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';

export type Keyword = { _id: string; value: string };

export interface KeywordItemProps {
  item: Keyword;
  setItem: (value: string) => void;
  backgroundColor?: string;
}

/** A word that others search for. */
export function KeywordItem({ item, setItem, backgroundColor }: KeywordItemProps) {
  const colors = useColors();
  // The slop adds 6 above and 6 below: a chip 32 high answers touches over 44.
  return (
    <Touchable activeOpacity={0.7} hitSlop={{ top: 6, bottom: 6 }} onPress={() => setItem(item.value)}>
      <View style={[styles.chip, { borderColor: colors.Gray01, backgroundColor }]}>
        <AppText size={13}>{item.value}</AppText>
      </View>
    </Touchable>
  );
}

/**
 * Height and radius are both scaled by width, so the radius stays half the height and the ends
 * stay round.
 */
const styles = StyleSheet.create({
  chip: {
    height: width(32),
    borderRadius: width(16),
    borderWidth: 1,
    paddingHorizontal: width(12),
    justifyContent: 'center',
  },
});
