import { DarkTheme, DefaultTheme, type Theme } from '@react-navigation/native';
import { DARK_COLORS } from './dark-colors';
import { LIGHT_COLORS } from './light-colors';

export { currencyIconFont } from './currency-icon-font';
export { DARK_COLORS } from './dark-colors';
export { LIGHT_COLORS, type ColorName, type Palette } from './light-colors';

// Texts choose their faces themselves; the navigation kit gets none to add.
const fonts = {} as Theme['fonts'];

export const lightTheme = {
  dark: false,
  colors: { ...DefaultTheme.colors, primary: '#47b3c3', background: 'rgb(255,255,255)' },
  extraColors: LIGHT_COLORS,
  fonts,
};

/**
 * Kept for the day a dark palette is complete; nothing makes it active.
 * @deprecated Nothing uses it; take `useColors`.
 */
export const darkTheme = {
  dark: true,
  colors: { ...DarkTheme.colors, primary: '#47b3c3', background: 'rgb(0,0,0)' },
  extraColors: DARK_COLORS,
  fonts,
};

/**
 * The active theme. Components ask here and not in the navigation container, so that they also draw outside it.
 */
export const useCustomTheme = () => lightTheme;

/**
 * The colour of texts on a ground that comes with the data, such as a clinic's: "#RRGGBB". White can't be read on
 * green, orange, yellow or cyan. All of these hold much green, and so do pale colours.
 */
export const inkOn = (ground: string): 'BlackBase' | 'WhiteBase' =>
  parseInt(ground.slice(3, 5), 16) > 150 ? 'BlackBase' : 'WhiteBase';

export const useColors = () => useCustomTheme().extraColors;
