import { StyleSheet, TextInput } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { LabelledField } from '@/ui-kit/inputs/LabelledField';
import { AppText } from '@/ui-kit/text/AppText';

const LENGTH = 140;

interface AskConsultantFormProps {
  text: string;
  onChangeText: (text: string) => void;
  errorMessage: string;
}

export function AskConsultantForm({ text, onChangeText, errorMessage }: AskConsultantFormProps) {
  const { RedBase } = useColors();
  return (
    <>
      <AppText look="text">{strings.askConsultantDescriptionBottomSheet}</AppText>
      <AppText look="text" variant="GrayBase" style={styles.privacy}>
        {strings.askConsultantPrivacy}
      </AppText>
      <LabelledField
        {...hiddenFromRecordings}
        Field={TextInput}
        label={strings.askConsultantTitleBottomSheet}
        placeholder={strings.askConsultantPlaceholder}
        value={text}
        onChangeText={onChangeText}
        maxLength={LENGTH}
        multiline
        autoCapitalize="none"
        error={errorMessage}
        rightItem={<Counter count={text.length} />}
        containerStyle={styles.field}
        inputStyle={[styles.input, errorMessage ? { color: RedBase } : null]}
      />
    </>
  );
}

const Counter = ({ count }: { count: number }) => (
  <AppText look="tiny" variant="GrayBase" style={styles.counter}>
    {strings.formatString(strings.wordsWithVal, { val: count, questionLength: LENGTH })}
  </AppText>
);

const styles = StyleSheet.create({
  privacy: { marginTop: down.tight, marginBottom: down.edge },
  field: { marginBottom: 0 },
  input: { minHeight: height(120), textAlignVertical: 'top' },
  counter: { alignSelf: 'flex-end' },
});
