import { StyleSheet } from 'react-native';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { WritingField } from '@/ui-kit/inputs/WritingField';

interface NoteFieldProps {
  value: string;
  onChange: (note: string) => void;
  /** The note is being saved, and would miss words that are written now. */
  isBusy?: boolean;
}

export const NoteField = ({ value, onChange, isBusy = false }: NoteFieldProps) => (
  <WritingField
    label={strings.moodNote}
    placeholder={strings.describeWhatHappened}
    value={value}
    onChangeText={onChange}
    editable={!isBusy}
    containerStyle={styles.field}
    inputStyle={styles.words}
  />
);

const styles = StyleSheet.create({
  field: { marginBottom: 0 },
  words: { minHeight: height(80), textAlignVertical: 'top' },
});
