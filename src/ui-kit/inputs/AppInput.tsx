import { useId, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, TextInput, type StyleProp, type TextInputProps, type TextStyle } from 'react-native';
import { useColors } from '@/foundation/theme';
import { useFieldLook } from './field-look';
import { FieldFrame, type FieldFrameProps } from './FieldFrame';
import { typedText } from './typed-digits';

export interface AppInputProps extends FieldFrameProps, Omit<TextInputProps, 'style'> {
  /** Of the text field. */
  inputStyle?: StyleProp<TextStyle>;
  title?: unknown;
  /** Name of the rule by which session recordings mask the field. */
  fsClass?: string;
  ref?: Ref<TextInput>;
}

/** A labelled text field of one line. */
export function AppInput(props: AppInputProps) {
  const {
    label,
    required,
    optionalText,
    error,
    leftItem,
    rightItem,
    leftItemSpace,
    rightItemSpace,
    containerStyle,
    style,
    inputStyle,
    onChangeText,
    onFocus,
    onBlur,
    title: _title,
    multiline: _multiline,
    ref,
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
      {...{ label, required, optionalText, error, leftItem, rightItem, leftItemSpace, rightItemSpace }}
      {...{ containerStyle, style, isFocused, errorId }}
      onPressBeside={() => field.current?.focus()}
    >
      <TextInput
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
        style={[look.style, styles.field, styles.noOutline, inputStyle]}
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
  field: { flex: 1, minWidth: 0, paddingVertical: 0 },
  // The box shows the focus in place of the browser's own outline.
  noOutline: { outlineStyle: 'none' } as unknown as TextStyle,
});
