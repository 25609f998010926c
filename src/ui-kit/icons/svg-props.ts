/** The properties of the drawing view, which the library's types for browsers leave out. */
export type { SvgProps } from 'react-native-svg/lib/typescript/elements/Svg';
