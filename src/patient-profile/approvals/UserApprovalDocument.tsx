/*
 * Lays out the declaration for one type of signer, paragraph by paragraph, and puts fields for a
 * contact under the paragraphs marked optional. The texts come from the shared declarations and
 * are shown in the current language. What is typed belongs to the host, which gives a value and a
 * setter for each field. The field itself is exported too, so that a form around the document can
 * use the same lines to write on.
 */
import { useState } from 'react';
import { StyleSheet, TextInput, type TextStyle, View } from 'react-native';
import { useLang } from '@/foundation/language';
import { across, down, TOUCH } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { useFieldLook } from '@/ui-kit/inputs/field-look';
import { typedText } from '@/ui-kit/inputs/typed-digits';
import { RowSeparator } from '@/ui-kit/rows/RowSeparator';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { type ApprovedUserType, closing, declarations } from './declarations';

interface UserApprovalDocumentProps {
  approvedUserType: ApprovedUserType;
  /**
   * The three values and their setters are needed for each type, also where no paragraph shows the
   * fields.
   */
  nameInput: string;
  setNameInput: (name: string) => void;
  relativeInput: string;
  setRelativeInput: (relation: string) => void;
  phoneInput: string;
  setPhoneInput: (phone: string) => void;
}

/** The declaration to read. The patient's own has fields for an emergency contact. */
export function UserApprovalDocument({ approvedUserType, ...contact }: UserApprovalDocumentProps) {
  // The closing paragraph is added to a new array, so the shared declarations stay as they are.
  // Keys are the English texts: they hold when the language changes, and must differ within one
  // document. The optional mark decides both the grey note and the fields. The fields aren't kept
  // per paragraph, so a second optional paragraph would show and change the same three texts.
  const language = useLang();
  return (
    <View>
      {[...declarations[approvedUserType], closing].map((paragraph) => (
        <View key={paragraph.en} style={styles.paragraph}>
          <AppText look="text">
            {paragraph[language]}
            {paragraph.optional ? (
              <AppText look="text" variant="GrayBase">
                {` (${strings.optional})`}
              </AppText>
            ) : null}
          </AppText>
          {paragraph.optional ? (
            <>
              <TextInputSign
                textInputTitle={`${strings.Name}:`}
                textValue={contact.nameInput}
                setTextValue={contact.setNameInput}
              />
              <TextInputSign
                textInputTitle={strings.relativeness}
                textValue={contact.relativeInput}
                setTextValue={contact.setRelativeInput}
              />
              <TextInputSign
                isPhone
                textInputTitle={`${strings.PHONE}:`}
                textValue={contact.phoneInput}
                setTextValue={contact.setPhoneInput}
              />
            </>
          ) : null}
        </View>
      ))}
    </View>
  );
}

interface TextInputSignProps {
  textInputTitle: string;
  textValue: string;
  setTextValue: (text: string) => void;
  /**
   * Left out, the field gets the default keyboard and its text is treated as ordinary text.
   */
  isPhone?: boolean;
}

/** A line of a document to write on. */
export function TextInputSign({ textInputTitle, textValue, setTextValue, isPhone }: TextInputSignProps) {
  // Used three times below: for the look, for the keyboard and for typedText. They have to get the
  // same type, or a phone number would be typed by one rule and shown by another.
  const keyboardType = isPhone ? 'phone-pad' : 'default';
  const { BlueBase } = useColors();
  // Kept just for the colour of the line below the field.
  const [isFocused, setIsFocused] = useState(false);
  const { style, dir } = useFieldLook(null, { value: textValue, keyboardType });
  // The title is shown as given, but a colon at its end is cut from the spoken label: 'Name:'
  // becomes 'Name', and a title without one is left alone. Later styles win in React Native, so
  // styles.field overrides the look it follows.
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
 * The cast is there because 'none' is missing from React Native's type for outlineStyle. With flex
 * and minWidth the field takes what the title leaves and can shrink below the width of its text.
 */
const styles = StyleSheet.create({
  paragraph: { paddingBottom: down.edge },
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
