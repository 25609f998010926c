import { type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { recordedAs } from '@/foundation/analytics';
import { useColors } from '@/foundation/theme';
import { ElevationStyleLight } from '@/ui-kit/icons/elevation';
import { clipped } from '@/ui-kit/view/clipped';
import { Touchable } from '@/ui-kit/view/Touchable';
import { CARD_HEIGHT } from './banner-sizes';

interface BannerFrameProps {
  /** What a screen reader says of it. */
  label: string;
  isBusy?: boolean;
  onPress: () => void;
  children: ReactNode;
}

/** A card of the home carousel, as wide as the place it is in. */
export function BannerFrame({ label, isBusy, onPress, children }: BannerFrameProps) {
  const { WhiteBase } = useColors();
  return (
    <Touchable
      {...recordedAs('Banner_Clicked')}
      aria-label={label}
      aria-busy={isBusy}
      activeOpacity={0.9}
      onPress={onPress}
      style={[styles.card, ElevationStyleLight, { backgroundColor: WhiteBase }]}
    >
      {children}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { width: '100%', height: CARD_HEIGHT, borderRadius: 12, ...clipped },
});
