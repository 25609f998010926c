import { type Ref } from 'react';
import { StyleSheet, Text, type TextProps, type TextStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { IsIos } from '@/foundation/constants';
import { useRtl } from '@/foundation/language';
import { fontSize } from '@/foundation/sizing';
import { useColors, type ColorName } from '@/foundation/theme';
import { fontFamily } from '@/platform/fonts';
import {
  fonts_android_AR,
  fonts_android_EN,
  fonts_ios_AR,
  fonts_ios_EN,
  type FontTable,
  type FontWeightKey,
} from './fonts';

export { fonts_android_AR, fonts_android_EN, fonts_ios_AR, fonts_ios_EN };

export interface AppTextProps extends TextProps {
  /** Colour by its palette name. */
  variant?: ColorName;
  /** Font size in design points, as is a font size in the style: both are scaled here. */
  size?: number;
  weight?: FontWeightKey;
  textAlign?: TextStyle['textAlign'];
  /** Arabic whatever the language, for content that exists in Arabic only. */
  forcedArabic?: boolean;
  /** Accepts animated styles. */
  animated?: boolean;
  ref?: Ref<Text>;
}

function fontTable(rtl: boolean, forcedArabic: boolean): FontTable {
  if (IsIos) return rtl ? fonts_ios_AR : fonts_ios_EN;
  return rtl || forcedArabic ? fonts_android_AR : fonts_android_EN;
}

export function AppText({
  variant = 'BlackBase',
  size,
  weight = 'normal',
  textAlign,
  forcedArabic = false,
  animated = false,
  style,
  ...rest
}: AppTextProps) {
  const colors = useColors();
  const rtl = useRtl();
  const given = StyleSheet.flatten(style) ?? {};
  const weightKey = given.fontWeight ?? weight;
  const designSize = given.fontSize ?? size;
  const family: string | undefined = fontTable(rtl, forcedArabic)[weightKey as keyof FontTable];

  const merged = [
    { textAlign: textAlign ?? (rtl || forcedArabic ? 'right' : 'left'), color: colors[variant] },
    style,
    designSize === undefined ? undefined : { fontSize: fontSize(designSize) },
    // Where each weight is a family of its own, a weight beside it would thicken the letters a second time.
    { fontFamily: family && fontFamily(family, weightKey), fontWeight: IsIos ? weightKey : 'normal' },
  ] as TextProps['style'];

  const Component = animated ? Animated.Text : Text;
  return <Component allowFontScaling={false} {...rest} style={merged} />;
}

export default AppText;
