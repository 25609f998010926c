import { type ReactNode } from 'react';
import { Modal } from 'react-native';

interface SheetWindowProps {
  /** The phone's back key and Escape. */
  onRequestClose: () => void;
  children: ReactNode;
}

/** A transparent window of the system for one sheet, above the header, the tab bar and everything else. */
export function SheetWindow({ onRequestClose, children }: SheetWindowProps) {
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      supportedOrientations={['portrait', 'portrait-upside-down', 'landscape-left', 'landscape-right']}
      onRequestClose={onRequestClose}
    >
      {children}
    </Modal>
  );
}
