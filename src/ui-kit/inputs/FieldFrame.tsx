import { type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

export interface FieldFrameProps {
  /** Title above the box. */
  label?: string;
  /** Adds a note in brackets to the label; it checks nothing. */
  required?: boolean;
  /** Text of the note; "optional" when it is empty. */
  optionalText?: string;
  /** Reddens the box and stands under it. */
  error?: string;
  leftItem?: ReactNode;
  rightItem?: ReactNode;
  leftItemSpace?: number;
  rightItemSpace?: number;
  containerStyle?: StyleProp<ViewStyle>;
  /** Of the box. Its font weight is that of the typed text. */
  style?: StyleProp<TextStyle>;
}

interface Props extends FieldFrameProps {
  isFocused: boolean;
  errorId: string;
  /** A tap beside the text, as on the label or an icon, means the field as well. */
  onPressBeside: () => void;
  /** The text field itself. */
  children: ReactNode;
}

/** What stands around a text field: its label, its box and its error. */
export function FieldFrame(props: Props) {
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
  block: { marginBottom: height(23) },
  label: { alignItems: 'center', gap: 4 },
  box: {
    alignItems: 'center',
    marginTop: down.near,
    // The border is there before it is seen, so that an error doesn't move what was typed.
    borderWidth: 1,
    borderColor: 'transparent',
    padding: across.edge - 1,
    borderRadius: corner.field,
  },
  ring: { outlineStyle: 'solid', outlineWidth: 2 },
  error: { marginTop: down.close },
});
