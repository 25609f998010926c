import { StyleSheet } from 'react-native';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useDraft } from '@/shared/drafts';
import { WritingField } from '@/ui-kit/inputs/WritingField';

const none: { note?: string } = {};

/**
 * What the patient writes about one mood. It is kept until it is saved: a tap beside the sheet, a call or a reload may
 * take the field away, and never the words. `forget` is called with what has been saved; what was written since stays.
 */
export function useNote(recordId: string, saved = '') {
  const [draft, change, current] = useDraft(`mood note ${recordId}`, none);
  return {
    note: draft.note ?? saved,
    /** Blanks alone say nothing. */
    write: (note: string) => {
      if (!note || note.trim()) change({ note });
    },
    forget: (sent: string) => {
      if (current().note === sent) change({ note: undefined });
    },
  };
}

interface NoteFieldProps {
  value: string;
  onChange: (note: string) => void;
  onFocus?: () => void;
  /** It is being saved: words that came now would be left out. */
  isBusy?: boolean;
}

export const NoteField = ({ value, onChange, onFocus, isBusy = false }: NoteFieldProps) => (
  <WritingField
    label={strings.moodNote}
    placeholder={strings.describeWhatHappened}
    value={value}
    onChangeText={onChange}
    onFocus={onFocus}
    editable={!isBusy}
    containerStyle={styles.field}
    inputStyle={styles.words}
  />
);

const styles = StyleSheet.create({
  field: { marginBottom: 0 },
  words: { minHeight: height(80), textAlignVertical: 'top' },
});
