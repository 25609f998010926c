import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, corner, down, tall } from '@/foundation/look';
import { useIsBigScreen } from '@/foundation/sizing';
import { type ColorName } from '@/foundation/theme';
import { AppText } from '@/ui-kit/text/AppText';
import { AnimatedScalableButton } from '@/ui-kit/view/AnimatedScalableButton';
import { Row } from '@/ui-kit/view/Row';

interface TileGridProps {
  /** What is chosen here, for screen readers. */
  label: string;
  /** Short tiles stand four in a row where there is room. */
  isDense?: boolean;
  children: ReactNode[];
}

/** Tiles in rows of two. */
export function TileGrid({ label, isDense = false, children }: TileGridProps) {
  const { isBigScreen } = useIsBigScreen();
  const share = isDense && isBigScreen ? '25%' : '50%';
  return (
    <Row accessibilityRole="radiogroup" aria-label={label} style={[styles.grid, !isDense && styles.airy]}>
      {children.map((tile, at) => (
        <View key={at} style={[styles.place, { width: share }]}>
          {tile}
        </View>
      ))}
    </Row>
  );
}

interface ChoiceTileProps {
  label: string;
  isChosen: boolean;
  onPress?: () => void;
  icon?: (color: ColorName) => ReactNode;
  /** A word on the upper edge. */
  badge?: { label: string; variant: ColorName; ink: ColorName };
}

/** One of several short choices. */
export function ChoiceTile({ label, isChosen, onPress, icon, badge }: ChoiceTileProps) {
  const ink = isChosen ? 'BlueBase' : 'GrayBase';
  return (
    <AnimatedScalableButton
      scale={0.9}
      onPress={onPress}
      disabled={!onPress}
      accessibilityRole="radio"
      aria-checked={isChosen}
      aria-label={badge ? `${label}, ${badge.label}` : label}
    >
      <Row
        variant={isChosen ? 'Blue03' : 'Gray02'}
        borderVariant={isChosen ? 'Blue01' : 'Gray03'}
        style={styles.tile}
      >
        {icon?.(ink)}
        <AppText look="text" strong={isChosen} variant={ink}>
          {label}
        </AppText>
      </Row>
      {badge ? (
        <View style={styles.edge}>
          <Row variant={badge.variant} style={styles.badge}>
            <AppText look="badge" variant={badge.ink}>
              {badge.label}
            </AppText>
          </Row>
        </View>
      ) : null}
    </AnimatedScalableButton>
  );
}

const styles = StyleSheet.create({
  grid: { flexWrap: 'wrap', marginHorizontal: -across.close, rowGap: down.edge },
  // The words on a tile's upper edge stay clear of the tile above.
  airy: { rowGap: down.apart },
  place: { paddingHorizontal: across.close },
  tile: {
    height: tall.button,
    borderWidth: 1,
    borderRadius: corner.box,
    alignItems: 'center',
    justifyContent: 'center',
    gap: across.close,
  },
  edge: { position: 'absolute', top: -down.near, left: 0, right: 0, alignItems: 'center' },
  badge: { borderRadius: corner.round, paddingHorizontal: across.close, paddingVertical: 2 },
});
