import { useId, useImperativeHandle, useRef, useState, type Ref } from 'react';
import {
  StyleSheet,
  type StyleProp,
  type TextInput,
  type TextInputProps,
  type TextStyle,
} from 'react-native';
import { useColors } from '@/foundation/theme';
import { useFieldLook } from '@/ui-kit/inputs/field-look';
import { FieldFrame, type FieldFrameProps } from '@/ui-kit/inputs/FieldFrame';
import { typedText } from '@/ui-kit/inputs/typed-digits';
import { SheetTextInput } from './sheet-text-input';

export interface AppBottomSheetInputProps
  extends Omit<FieldFrameProps, 'rightItemSpace'>, Omit<TextInputProps, 'style'> {
  /** Of the text field. */
  inputStyle?: StyleProp<TextStyle>;
  ref?: Ref<TextInput>;
}

/** A labelled text field for snapping sheets; unlike other fields of the kit it can have several lines. */
export function AppBottomSheetInput({
  inputStyle,
  onChangeText,
  onFocus,
  onBlur,
  ref,
  ...props
}: AppBottomSheetInputProps) {
  const {
    label,
    required,
    optionalText,
    error,
    leftItem,
    rightItem,
    leftItemSpace,
    containerStyle,
    style,
    ...rest
  } = props;
  const { fontGrey } = useColors();
  const field = useRef<TextInput>(null);
  useImperativeHandle(ref, () => field.current!);
  const errorId = useId();
  const [isFocused, setIsFocused] = useState(false);
  const look = useFieldLook(style, rest);
  // The browser's own names for what phones read out.
  const browser = {
    dir: look.dir,
    'aria-invalid': Boolean(error),
    'aria-describedby': error ? errorId : undefined,
  };

  return (
    <FieldFrame
      {...{ label, required, optionalText, error, leftItem, rightItem, leftItemSpace }}
      {...{ containerStyle, style, isFocused, errorId }}
      onPressBeside={() => field.current?.focus()}
    >
      <SheetTextInput
        ref={field}
        accessibilityLabel={label || rest.placeholder}
        autoCorrect={false}
        keyboardAppearance="light"
        allowFontScaling={false}
        underlineColorAndroid="transparent"
        returnKeyType="done"
        inputAccessoryViewID="input"
        placeholderTextColor={fontGrey}
        {...browser}
        style={[look.style, styles.field, inputStyle]}
        onChangeText={(text) => onChangeText?.(typedText(text, rest.keyboardType))}
        onFocus={(event) => {
          setIsFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setIsFocused(false);
          onBlur?.(event);
        }}
        {...rest}
      />
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  // The frame shows the focus; a browser would draw its own ring inside it.
  field: { flex: 1, minWidth: 0, paddingVertical: 0, outlineStyle: 'none' as 'solid' },
});
