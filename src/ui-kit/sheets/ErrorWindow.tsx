import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { AppErrorModal, type AppErrorModalProps } from './AppErrorModal';
import { SheetWindow } from './SheetWindow';

/** Tells of a failure above everything else. Hosts draw it only while it shows. */
export function ErrorWindow(props: AppErrorModalProps) {
  return (
    <SheetWindow onRequestClose={props.onClose}>
      {/* A server's words can repeat what the patient has entered. */}
      <View {...hiddenFromRecordings} style={StyleSheet.absoluteFill}>
        <AppErrorModal {...props} />
      </View>
    </SheetWindow>
  );
}
