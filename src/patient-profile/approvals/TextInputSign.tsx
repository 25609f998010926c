/*
 * Draws a title with a text field beside it and a line below that takes the accent colour while
 * the field has focus. The text belongs to the parent: each change goes through typedText and then
 * to setTextValue, and shows once it comes back as textValue.
 */
import { useState } from 'react';
import { StyleSheet, TextInput, type TextStyle } from 'react-native';
import { across, TOUCH } from '@/foundation/look';
import { useColors } from '@/foundation/theme';
import { useFieldLook } from '@/ui-kit/inputs/field-look';
import { typedText } from '@/ui-kit/inputs/typed-digits';
import { RowSeparator } from '@/ui-kit/rows/RowSeparator';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

interface TextInputSignProps {
  textInputTitle: string;
  textValue: string;
  setTextValue: (text: string) => void;
  isPhone?: boolean;
}

/** A line of a document to write on. */
export function TextInputSign({ textInputTitle, textValue, setTextValue, isPhone }: TextInputSignProps) {
  // One value sets the keyboard, the look of the field and how typed text is treated, so the three
  // agree.
  const keyboardType = isPhone ? 'phone-pad' : 'default';
  const { BlueBase } = useColors();
  const [isFocused, setIsFocused] = useState(false);
  const { style, dir } = useFieldLook(null, { value: textValue, keyboardType });
  // The label for screen readers loses a colon at its end: 'Name:' is read as 'Name'. styles.field
  // comes last in the list and so wins over the general look.
  return (
    <>
      <Row alignItems="center" style={styles.row}>
        <AppText look="text">{textInputTitle}</AppText>
        <TextInput
          {...{ dir }}
          accessibilityLabel={textInputTitle.replace(/:$/, '')}
          value={textValue}
          onChangeText={(text) => setTextValue(typedText(text, keyboardType))}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          keyboardType={keyboardType}
          autoCorrect={false}
          autoComplete="off"
          allowFontScaling={false}
          returnKeyType="done"
          inputAccessoryViewID="input"
          style={[style, styles.field]}
        />
      </Row>
      <RowSeparator noMargin color={isFocused ? BlueBase : undefined} />
    </>
  );
}

/**
 * React Native's type for outlineStyle has no 'none', hence the cast. minWidth lets the field
 * shrink beside a long title.
 */
const styles = StyleSheet.create({
  row: { gap: across.edge },
  // The line below shows the focus.
  field: {
    flex: 1,
    minWidth: 0,
    minHeight: TOUCH,
    paddingVertical: 0,
    outlineStyle: 'none' as 'solid',
  } satisfies TextStyle,
});
