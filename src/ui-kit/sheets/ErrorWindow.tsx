import { AppErrorModal, type AppErrorModalProps } from './AppErrorModal';
import { SheetWindow } from './SheetWindow';

/** Tells of a failure above everything else. Hosts draw it only while it shows. */
export function ErrorWindow(props: AppErrorModalProps) {
  return (
    <SheetWindow onRequestClose={props.onClose}>
      <AppErrorModal {...props} />
    </SheetWindow>
  );
}
