/*
 * Draws a pressable row with a coloured tile, two lines of text and an arrow, and a set of
 * placeholder rows for the time before the options are known. Both kinds share the same styles, so
 * the box changes little when real rows take the place of the placeholders. The caller decides
 * what a press does and which row goes without a line below it.
 */
import { StyleSheet, View } from 'react-native';
import { recordedAs } from '@/foundation/analytics';
import { useRtl } from '@/foundation/language';
import { across, corner, down, tall } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { arrowLeft, arrowRight } from '@/ui-kit/icons/arrows';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

export interface BookingOptionProps {
  /**
   * Drawn in white strokes on the tile, so the tile's colour has to be dark enough for it.
   */
  icon: string;
  /** Of the tile. */
  color: string;
  title: string;
  /**
   * Joined to the title for the spoken label: "Couples" and "For two" are read as "Couples. For
   * two".
   */
  subTitle: string;
  /**
   * A real row has the line unless this is false; a placeholder has it only when this is true.
   */
  showBottomBorder?: boolean;
  onPress: () => void;
}

/**
 * A component of its own, so that it can ask for the reading direction with a hook.
 */
const Chevron = () => <AppIcon icon={useRtl() ? arrowLeft : arrowRight} />;

/** A way to a session, as one row of a box. */
export function BookingOption(props: BookingOptionProps) {
  const { icon, color, title, subTitle, showBottomBorder = true, onPress } = props;
  return (
    <Touchable
      {...recordedAs('Services_Chosen_Home_screen')}
      activeOpacity={0.7}
      aria-label={`${title}. ${subTitle}`}
      onPress={onPress}
    >
      <Row alignItems="center" style={styles.row}>
        <View style={[styles.tile, { backgroundColor: color }]}>
          <AppIcon icon={icon} size={24} variant="WhiteBase" variantType="stroke" />
        </View>
        <VariantView borderVariant="Gray01" style={[styles.texts, showBottomBorder && styles.line]}>
          <AppText look="text" strong>
            {title}
          </AppText>
          <AppText look="note" variant="GrayBase">
            {subTitle}
          </AppText>
        </VariantView>
        <Chevron />
      </Row>
    </Touchable>
  );
}

/**
 * Takes the tile's size and the text column's least height from the real row. The last placeholder
 * passes nothing and so ends the box without a line.
 */
const LoadingOption = ({ showBottomBorder }: Pick<BookingOptionProps, 'showBottomBorder'>) => (
  <Row alignItems="center" style={styles.row}>
    <AppShimmerPlaceholder width={width(40)} height={width(40)} style={styles.tile} />
    <VariantView borderVariant="Gray01" style={[styles.texts, showBottomBorder && styles.line]}>
      <Row>
        <AppShimmerPlaceholder width="50%" style={styles.bar} />
      </Row>
      <Row>
        <AppShimmerPlaceholder width="80%" height={13} style={styles.bar} />
      </Row>
    </VariantView>
    <Chevron />
  </Row>
);

/** Until it is known which ways there are. */
export const LoadingOptions = () => (
  <View aria-busy>
    <LoadingOption showBottomBorder />
    <LoadingOption showBottomBorder />
    <LoadingOption />
  </View>
);

/**
 * The line belongs to the text column, not to the row, so it starts beside the tile instead of
 * running beneath it.
 */
const styles = StyleSheet.create({
  row: { gap: across.near, paddingHorizontal: across.edge },
  tile: {
    width: width(40),
    height: width(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.box,
  },
  texts: {
    flex: 1,
    minHeight: tall.row,
    justifyContent: 'center',
    gap: down.tight,
    paddingVertical: down.near,
  },
  line: { borderBottomWidth: 1 },
  bar: { borderRadius: corner.field },
});
