import { StyleSheet, TextInput } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { height } from '@/foundation/sizing';
import { LabelledField, type LabelledFieldProps } from './LabelledField';

/** A field for several sentences of the patient's own. It is hidden from recordings. */
export const WritingField = ({ inputStyle, ...field }: LabelledFieldProps) => (
  <LabelledField
    {...hiddenFromRecordings}
    multiline
    Field={TextInput}
    inputStyle={[styles.words, inputStyle]}
    {...field}
  />
);

const styles = StyleSheet.create({ words: { minHeight: height(86), textAlignVertical: 'top' } });
