import { type ReactNode } from 'react';
import {
  ActivityIndicator,
  StyleSheet,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { useRtl } from '@/foundation/language';
import { across } from '@/foundation/look';
import { fontSize } from '@/foundation/sizing';
import { checkConfirmSvg } from '@/ui-kit/icons/marks';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { missingHeight } from '@/ui-kit/view/missing-height';
import { Touchable } from '@/ui-kit/view/Touchable';

export interface AppButtonProps {
  onPress?: () => void;
  /** The button accepts taps only when this is set. */
  enabled?: boolean;
  isLoading?: boolean;
  btnText?: string;
  loadingBtnText?: string;
  /** What the button is about. For screen readers, if a page has many buttons with the same text. */
  subject?: string;
  textColor?: string;
  textLoadingColor?: string;
  backgroundColor?: string;
  loadingBackgroundColor?: string;
  inActiveBackgroundColor?: string;
  /** Colour of the built-in loading indicator. */
  loadingBtnColor?: string;
  /** Replaces the built-in loading indicator. */
  loadingComponent?: () => ReactNode;
  /** Markup of the leading icon. */
  svgIcon?: string;
  hideSvgIcon?: boolean;
  svgStyle?: StyleProp<ViewStyle>;
  /** Size, padding, corners and border of the button. */
  btnStyle?: StyleProp<ViewStyle>;
  /** A font size here is in design points. */
  textBtnStyle?: StyleProp<TextStyle>;
  activeOpacity?: number;
  testID?: string;
}

const lineHeight = 1.5 * fontSize(17);

export function AppButton(props: AppButtonProps) {
  const { onPress, enabled = false, isLoading = false, btnText, loadingBtnText, subject, btnStyle } = props;
  const label = (isLoading && loadingBtnText) || btnText;
  const background = isLoading
    ? props.loadingBackgroundColor
    : enabled
      ? props.backgroundColor
      : props.inActiveBackgroundColor;

  return (
    <Touchable
      onPress={onPress}
      disabled={isLoading || !enabled}
      activeOpacity={props.activeOpacity}
      hitSlop={missingHeight(drawnHeight(btnStyle))}
      aria-label={subject ? `${label}, ${subject}` : label}
      aria-busy={isLoading}
      testID={props.testID}
      style={[styles.button, { backgroundColor: background }, btnStyle]}
    >
      {isLoading ? (
        <>
          <ButtonContent {...props} />
          {/* The idle content keeps its width, so that the button doesn't shrink while it works. */}
          <View aria-hidden style={styles.ghost}>
            <ButtonContent {...props} isLoading={false} />
          </View>
        </>
      ) : (
        <ButtonContent {...props} />
      )}
    </Touchable>
  );
}

function ButtonContent(props: AppButtonProps) {
  const { isLoading = false, textColor } = props;
  const rtl = useRtl();
  const gap = rtl ? { marginLeft: across.close } : { marginRight: across.close };
  const label = isLoading ? props.loadingBtnText : props.btnText;
  const color = isLoading ? (props.textLoadingColor ?? textColor) : textColor;

  let leading: ReactNode = null;
  if (isLoading) {
    leading = props.loadingComponent?.() ?? (
      <ActivityIndicator size="small" color={props.loadingBtnColor} style={label ? gap : undefined} />
    );
  } else if (!props.hideSvgIcon) {
    leading = <SvgMarkup xml={props.svgIcon ?? checkConfirmSvg} style={[gap, props.svgStyle]} />;
  }

  return (
    <Row alignItems="center" justifyContent="center">
      {leading}
      <AppText
        look="body"
        strong
        textAlign="center"
        style={[styles.label, color ? { color } : null, props.textBtnStyle]}
      >
        {/* Without letters the label still needs the height of its line. */}
        {label || '\u200b'}
      </AppText>
    </Row>
  );
}

/** If the style gives no height, it is that of a line of text with the padding. */
function drawnHeight(style: StyleProp<ViewStyle>) {
  const { height, paddingVertical, padding } = StyleSheet.flatten(style) ?? {};
  const inner = paddingVertical ?? padding ?? 0;
  return height ?? (typeof inner === 'number' ? lineHeight + 2 * inner : undefined);
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center' },
  label: { flexShrink: 1 },
  ghost: { height: 0, opacity: 0, overflow: 'hidden' },
});
