import { type ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet } from 'react-native';
import { isPhoneApp } from '@/platform/device';
import { useKeyboardHeight } from '@/platform/keyboard';

/** Keeps the way on in reach while the patient writes. Sheets rise above the keyboard by themselves. */
export function AboveKeyboard({ children }: { children: ReactNode }) {
  const keyboard = useKeyboardHeight();
  return (
    <KeyboardAvoidingView
      behavior="padding"
      // A browser's keyboard covers the page and leaves its size as it is.
      style={[styles.whole, !isPhoneApp && { paddingBottom: keyboard }]}
    >
      {children}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
