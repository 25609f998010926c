import { useId, useImperativeHandle, useRef, useState, type ComponentType, type Ref } from 'react';
import {
  StyleSheet,
  type StyleProp,
  type TextInput,
  type TextInputProps,
  type TextStyle,
} from 'react-native';
import { useColors } from '@/foundation/theme';
import { useFieldLook } from './field-look';
import { FieldFrame, type FieldFrameProps } from './FieldFrame';
import { typedText } from './typed-digits';

export interface LabelledFieldProps extends FieldFrameProps, Omit<TextInputProps, 'style'> {
  /** Of the text field. */
  inputStyle?: StyleProp<TextStyle>;
  /** Reaches the text field. */
  ref?: Ref<TextInput>;
}

interface Props extends LabelledFieldProps {
  /** The text field itself; sheets have one of their own. */
  Field: ComponentType<TextInputProps & { ref?: Ref<TextInput> }>;
}

/** What all labelled text fields have in common. */
export function LabelledField(props: Props) {
  const {
    Field,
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
    placeholderTextColor,
    onChangeText,
    onFocus,
    onBlur,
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
      <Field
        ref={field}
        accessibilityLabel={label || rest.placeholder}
        autoCorrect={false}
        keyboardAppearance="light"
        allowFontScaling={false}
        underlineColorAndroid="transparent"
        returnKeyType="done"
        inputAccessoryViewID="input"
        placeholderTextColor={placeholderTextColor ?? fontGrey}
        {...browser}
        style={[look.style, styles.field, rest.multiline && styles.growing, inputStyle]}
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
  // The box shows the focus. A browser's own ring ignores its width; only its style takes it away.
  field: { flex: 1, minWidth: 0, paddingVertical: 0, outlineStyle: 'none' as 'solid' },
  // Phones do this by themselves.
  growing: { fieldSizing: 'content' } as TextStyle,
});
