import { InputAccessoryView, View } from 'react-native';
import { isIos } from '@/platform/device';

/** An empty bar above the keyboard for the inputs that name it. */
export function InputAccessoryViewComponent({ nativeIDText }: { nativeIDText: string }) {
  if (!isIos) return null;
  return (
    <InputAccessoryView nativeID={nativeIDText}>
      <View />
    </InputAccessoryView>
  );
}
