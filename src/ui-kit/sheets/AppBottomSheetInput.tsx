import { LabelledField, type LabelledFieldProps } from '@/ui-kit/inputs/LabelledField';
import { SheetTextInput } from './sheet-text-input';

export type AppBottomSheetInputProps = Omit<LabelledFieldProps, 'rightItemSpace'>;

/** A labelled text field for snapping sheets; unlike other fields of the kit it can have several lines. */
export function AppBottomSheetInput(props: AppBottomSheetInputProps) {
  return <LabelledField {...props} Field={SheetTextInput} />;
}
