import { type ReactNode, useState } from 'react';
import { type LayoutChangeEvent, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { useCustomInsets } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { useBigModalHeight } from '@/ui-kit/sheets/use-big-modal-height';
import { clipped } from '@/ui-kit/view/clipped';
import { VariantView } from '@/ui-kit/view/VariantView';

interface RecedingPageProps {
  /** How far each tall sheet over the page is open. The sheets write it into their `animatedValue`. */
  behind: SharedValue<number> | readonly SharedValue<number>[];
  /** The style of the page. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A page that becomes a card on black while a tall sheet opens over it. The sheets may be inside it. */
export function RecedingPage({ behind, style, children }: RecedingPageProps) {
  const { WhiteBase } = useColors();
  const sheetHeight = useBigModalHeight(useCustomInsets().ongoingCallHeaderHeight);
  const sheets = 'get' in behind ? [behind] : [...behind];
  const receding = useAnimatedStyle(() => {
    // A loop, since the compiler would take a function out of here, and then animations can't call it.
    let open = 0;
    for (const sheet of sheets) open = Math.max(open, sheet.get());
    const follow = (from: number, to: number) =>
      interpolate(open, [0, sheetHeight], [from, to], Extrapolation.CLAMP);
    return { borderRadius: follow(0, 10), transform: [{ scale: follow(1, 0.9) }] };
  }, [...sheets, sheetHeight]);

  // A sheet's keyboard may make the window smaller. The page keeps its size until the device turns.
  const [size, setSize] = useState<{ width: number; height: number }>();
  const keepSize = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.width !== size?.width || sheets.every((sheet) => sheet.get() <= 0)) setSize(layout);
  };
  // Something above the page, such as the bar of a call, takes a part of the height.
  const above = Number(StyleSheet.flatten(style)?.marginTop ?? 0);
  const minHeight = size && size.height - above;
  return (
    <VariantView variant="BlackBase" onLayout={keepSize} style={styles.outer}>
      <Animated.View style={[styles.page, { minHeight, backgroundColor: WhiteBase }, style, receding]}>
        {children}
      </Animated.View>
    </VariantView>
  );
}

const styles = StyleSheet.create({
  outer: { flex: 1 },
  page: { flex: 1, width: '100%', ...clipped },
});
