import { TextInput } from 'react-native';
import { LabelledField, type LabelledFieldProps } from './LabelledField';

export interface AppInputProps extends LabelledFieldProps {
  title?: unknown;
  /** Name of the rule by which session recordings mask the field. */
  fsClass?: string;
}

/** A labelled text field of one line. */
export function AppInput({ title: _title, multiline: _multiline, ...field }: AppInputProps) {
  return <LabelledField {...field} Field={TextInput} />;
}
