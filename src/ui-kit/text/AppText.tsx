import { type Ref } from 'react';
import { StyleSheet, Text, type TextProps, type TextStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { IsIos } from '@/foundation/constants';
import { useRtl } from '@/foundation/language';
import { type Look, looks } from '@/foundation/look';
import { fontSize } from '@/foundation/sizing';
import { useColors, type ColorName } from '@/foundation/theme';
import { isPhoneApp } from '@/platform/device';
import { Spoken } from '@/ui-kit/view/LiveView';
import { type FontWeightKey, letters } from './fonts';

export { fonts_android_AR, fonts_android_EN, fonts_ios_AR, fonts_ios_EN } from './fonts';

export interface AppTextProps extends TextProps {
  /** Colour by its palette name. */
  variant?: ColorName;
  /** The name of a size, weight and line height. The properties below count more. */
  look?: Look;
  /** Bolder than other texts of its look. */
  strong?: boolean;
  /** The font size in design points. One in `style` is in design points too. */
  size?: number;
  weight?: FontWeightKey;
  textAlign?: TextStyle['textAlign'];
  /** Uses the Arabic font in every language, for content that only exists in Arabic. */
  forcedArabic?: boolean;
  /** The level of a heading: 1 if it names the page, otherwise 2. */
  'aria-level'?: 1 | 2;
  /** Accepts animated styles. */
  animated?: boolean;
  ref?: Ref<Text>;
}

export function AppText({
  variant = 'BlackBase',
  look,
  strong = false,
  size,
  weight,
  textAlign,
  forcedArabic = false,
  animated = false,
  style,
  ...rest
}: AppTextProps) {
  const colors = useColors();
  const rtl = useRtl();
  const given = StyleSheet.flatten(style) ?? {};
  const named = look && looks[look];
  const designSize = given.fontSize ?? size ?? named?.size;
  const scaled = designSize === undefined ? undefined : fontSize(designSize);
  const usualWeight = strong ? '500' : (named?.weight ?? 'normal');

  const merged = [
    { textAlign: textAlign ?? (rtl || forcedArabic ? 'right' : 'left'), color: colors[variant] },
    // Arabic letters make higher lines than Latin ones. With a fixed height, both stand in the same place.
    named && scaled ? { lineHeight: Math.round(1.5 * scaled) } : undefined,
    style,
    scaled === undefined ? undefined : { fontSize: scaled },
    letters(rtl || (forcedArabic && !IsIos), given.fontWeight ?? weight ?? usualWeight),
  ] as TextProps['style'];

  const Component = (animated ? Animated.Text : Text) as typeof Animated.Text;
  const level = rest.accessibilityRole === 'header' ? { 'aria-level': 2 } : undefined;
  const text = <Component allowFontScaling={false} {...level} {...rest} style={merged} />;
  const isNews = isPhoneApp && (rest['aria-live'] || rest.role === 'alert' || rest.role === 'status');
  if (!isNews) return text;
  return (
    <>
      {text}
      <Spoken text={[rest.children].flat().join('')} isError={rest.role === 'alert'} />
    </>
  );
}

export default AppText;
