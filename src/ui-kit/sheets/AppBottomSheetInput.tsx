import { TextInput } from 'react-native';
import { LabelledField, type LabelledFieldProps } from '@/ui-kit/inputs/LabelledField';

export type AppBottomSheetInputProps = Omit<LabelledFieldProps, 'rightItemSpace'>;

/** A labelled text field for sheets; unlike other fields of the kit it can have several lines. */
export function AppBottomSheetInput(props: AppBottomSheetInputProps) {
  return <LabelledField {...props} Field={TextInput} />;
}
