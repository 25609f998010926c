import { BottomSheetTextInput } from '@gorhom/bottom-sheet';
import { type ComponentType, type Ref } from 'react';
import { type TextInput, type TextInputProps } from 'react-native';

/** Tells the snapping sheet around it when the keyboard is there for it. */
export const SheetTextInput = BottomSheetTextInput as ComponentType<
  TextInputProps & { ref?: Ref<TextInput> }
>;
