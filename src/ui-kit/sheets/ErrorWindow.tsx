import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { AppErrorModal, type AppErrorModalProps } from './AppErrorModal';
import { SheetWindow } from './SheetWindow';
import { type SheetState, useOpenedSheet } from './sheet-state';

type ErrorWindowProps = Pick<AppErrorModalProps, 'onPress' | 'buttonTitle'> &
  (
    | {
        /** Of `useSheet<string>`, opened with the sentence for the patient; see `Sheet`. */
        state: SheetState<string | false>;
        message?: undefined;
      }
    /** For a failure whose sentence is always the same. */
    | { state: SheetState; message: string | undefined }
  );

/**
 * Tells of a failure above everything else.
 *
 *   const problem = useSheet<string>();
 *   save().catch((error) => problem.open(writeErrorText(error)));
 *   <ErrorWindow state={problem} />
 */
export function ErrorWindow({ state, message, ...button }: ErrorWindowProps) {
  const opened = useOpenedSheet(state);
  if (!opened) return null;
  const { show, value, onClose, onCloseAnimationFinished } = opened;
  return (
    <SheetWindow onRequestClose={onClose}>
      {/* The server's words may repeat what the patient has entered. */}
      <View {...hiddenFromRecordings} style={StyleSheet.absoluteFill}>
        <AppErrorModal
          {...{ show, onClose, onCloseAnimationFinished }}
          message={message ?? (typeof value === 'string' ? value : undefined)}
          {...button}
        />
      </View>
    </SheetWindow>
  );
}
