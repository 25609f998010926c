import { StyleSheet } from 'react-native';
import { type Palette, useColors } from '@/foundation/theme';
import { useLiveWindow } from '@/platform/window';
import { height, isIpad, width } from '@/foundation/sizing';

/** The shared boxes, for the window as it is held now. */
export function useIntroStyle() {
  const window = useLiveWindow();
  return style(useColors(), window.width > window.height);
}

/** The boxes that all drawings share. A tablet that is held upright has room for larger ones. */
function style(colors: Palette, isLandscape: boolean) {
  const isLarge = isIpad && !isLandscape;
  const across = (points: number) => width(points) * (isLarge ? 1.3 : 1);
  const down = (points: number) => height(points) * (isLarge ? 1.1 : 1);

  const card = (wide: number, high: number, corner: number, top: number) =>
    ({
      width: across(wide),
      height: down(high),
      borderRadius: across(corner),
      marginTop: down(top),
      backgroundColor: colors.WhiteBase,
      boxShadow: '0 1px 1px rgba(0, 0, 0, 0.18)',
    }) as const;

  const round = { width: across(366), height: across(366), borderRadius: across(183) };
  return StyleSheet.create({
    circleBox: { ...round, alignItems: 'center', marginBottom: down(15) },
    disc: {
      ...round,
      position: 'absolute',
      borderWidth: across(9),
      borderColor: colors.WhiteSurface,
      backgroundColor: colors.Blue03,
    },
    inCircle: { ...round, position: 'absolute', overflow: 'hidden', alignItems: 'center' },
    card1: { ...card(351.92, 104.57, 16, 80.44), zIndex: 2 },
    card2: { ...card(294.61, 87.48, 13.38, 17), zIndex: 1, overflow: 'hidden' },
    card3: { ...card(247.35, 73.4, 11.23, 17), overflow: 'hidden' },
  });
}
