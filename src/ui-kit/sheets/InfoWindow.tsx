import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { AppInfoModal } from './AppInfoModal';
import { SheetWindow } from './SheetWindow';
import { type SheetState, useOpenedSheet } from './sheet-state';

type InfoWindowProps =
  | {
      /** Of `useSheet<string>`, opened with what is to be told; see `Sheet`. */
      state: SheetState<string>;
      message?: undefined;
    }
  /** For a sentence that is always the same. */
  | { state: SheetState; message: string };

/** Shows one message above everything else, with a button to agree. */
export function InfoWindow({ state, message }: InfoWindowProps) {
  const opened = useOpenedSheet<unknown>(state);
  if (!opened) return null;
  const { show, value, onClose, onCloseAnimationFinished } = opened;
  const text = message ?? String(value);
  return (
    <SheetWindow name={text} onRequestClose={onClose}>
      {/* The server's words may repeat what the patient has entered. */}
      <View {...hiddenFromRecordings} style={StyleSheet.absoluteFill}>
        <AppInfoModal {...{ show, onClose, onCloseAnimationFinished }} message={text} />
      </View>
    </SheetWindow>
  );
}
