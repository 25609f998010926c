/** What the drawing view takes. The library's browser types leave this one out. */
export type { SvgProps } from 'react-native-svg/lib/typescript/elements/Svg';
