import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { corner } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { LabelledField } from '@/ui-kit/inputs/LabelledField';

interface TextAnswerProps extends Pick<TextInputProps, 'keyboardType'> {
  /** What is asked, for a screen reader. */
  question: string;
  placeholder: string;
  value: string;
  onChange: (text: string) => void;
}

/** A field for a long answer. */
export function TextAnswer({ question, value, onChange, keyboardType, placeholder }: TextAnswerProps) {
  return (
    <LabelledField
      {...hiddenFromRecordings}
      Field={TextInput}
      multiline={!keyboardType}
      {...{ keyboardType, placeholder, value }}
      accessibilityLabel={question}
      // Blanks alone are no answer.
      onChangeText={(text) => onChange(text.trim() ? text : '')}
      containerStyle={styles.field}
      style={styles.box}
      inputStyle={keyboardType ? undefined : styles.input}
    />
  );
}

const styles = StyleSheet.create({
  field: { marginBottom: 0 },
  box: { marginTop: 0, borderRadius: corner.box },
  input: { minHeight: height(144), textAlignVertical: 'top' },
});
