import {
  useId,
  useImperativeHandle,
  useRef,
  useState,
  type ComponentType,
  type Ref,
  type ReactNode,
} from 'react';
import {
  StyleSheet,
  type StyleProp,
  type TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { isPhoneApp } from '@/platform/device';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { useFieldLook } from './field-look';
import { typedText } from './typed-digits';

export interface LabelledFieldProps extends FieldFrameProps, Omit<TextInputProps, 'style'> {
  /** The style of the text field. */
  inputStyle?: StyleProp<TextStyle>;
  /** Refers to the text field. */
  ref?: Ref<TextInput>;
}

interface Props extends LabelledFieldProps {
  /** The component for the text itself, since sheets have their own. */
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
  const growsFreely = rest.multiline && !StyleSheet.flatten(inputStyle)?.maxHeight;
  // Browsers use other names for what phones read aloud.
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
        // An iPhone scrolls the page to what is written only if the field itself can't scroll.
        scrollEnabled={!growsFreely}
        {...browser}
        style={[
          look.style,
          styles.field,
          isPhoneApp && !rest.multiline && styles.wholeBox,
          rest.multiline && styles.growing,
          inputStyle,
        ]}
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

interface FieldFrameProps {
  /** Title above the box. */
  label?: string;
  /** Writes "(optional)" behind the label, whatever its name says, and checks nothing. */
  required?: boolean;
  /** Text of the note; "optional" when it is empty. */
  optionalText?: string;
  /** Shown under the box, which becomes red. */
  error?: string;
  leftItem?: ReactNode;
  rightItem?: ReactNode;
  leftItemSpace?: number;
  rightItemSpace?: number;
  containerStyle?: StyleProp<ViewStyle>;
  /** The style of the box. Its font weight is used for the typed text. */
  style?: StyleProp<TextStyle>;
}

interface FrameProps extends FieldFrameProps {
  isFocused: boolean;
  errorId: string;
  /** Called by a tap beside the text, for instance on the label. It should focus the field. */
  onPressBeside: () => void;
  /** The text field itself. */
  children: ReactNode;
}

/** What stands around a text field: its label, its box and its error. */
function FieldFrame(props: FrameProps) {
  const { label, required = false, error, leftItemSpace, rightItemSpace, isFocused, onPressBeside } = props;
  const colors = useColors();
  const ring = { outlineColor: error ? colors.Red01 : colors.Blue01 };
  const tap = { onStartShouldSetResponder: () => true, onResponderRelease: onPressBeside };

  return (
    <View style={[styles.block, props.containerStyle]}>
      {label ? (
        <Row style={styles.label} {...tap}>
          <AppText look="text" strong>
            {label}
          </AppText>
          {required ? (
            <AppText look="note" variant="fontGrey">{`(${props.optionalText || strings.optional})`}</AppText>
          ) : null}
        </Row>
      ) : null}
      <Row
        {...tap}
        variant="greyBorder2"
        style={[
          styles.box,
          error ? { borderColor: colors.redBackground } : null,
          props.style as StyleProp<ViewStyle>,
          isFocused ? [styles.ring, ring] : null,
        ]}
      >
        {props.leftItem}
        {leftItemSpace ? <View style={{ width: leftItemSpace }} /> : null}
        {props.children}
        {rightItemSpace ? <View style={{ width: rightItemSpace }} /> : null}
        {props.rightItem}
      </Row>
      {error ? (
        <AppText
          nativeID={props.errorId}
          role="alert"
          look="text"
          variant="redBackground"
          style={styles.error}
        >
          {error}
        </AppText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  // The box shows the focus. A browser's own ring ignores its width, so only the style removes it.
  field: { flex: 1, minWidth: 0, paddingVertical: 0, outlineStyle: 'none' as 'solid' },
  // Phones scroll a page until the field itself is above the keyboard, and would leave half of its box below.
  wholeBox: { paddingVertical: across.edge, marginVertical: -across.edge },
  // Lets the field grow in browsers. Phones do it by themselves.
  growing: { fieldSizing: 'content' } as TextStyle,
  block: { marginBottom: height(23) },
  label: { alignItems: 'center', gap: 4 },
  box: {
    alignItems: 'center',
    marginTop: down.near,
    // The border is always there but transparent, so that an error doesn't move the text.
    borderWidth: 1,
    borderColor: 'transparent',
    padding: across.edge - 1,
    borderRadius: corner.field,
  },
  ring: { outlineStyle: 'solid', outlineWidth: 2 },
  error: { marginTop: down.close },
});
