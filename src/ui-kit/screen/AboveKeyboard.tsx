import { type ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet } from 'react-native';
import { isPhoneApp } from '@/platform/device';
import { useKeyboardHeight } from '@/platform/keyboard';

/** Keeps the lower end of a screen above the on-screen keyboard. Sheets do this by themselves. */
export function AboveKeyboard({ children }: { children: ReactNode }) {
  const keyboard = useKeyboardHeight();
  return (
    // In a browser the keyboard covers the page without changing its size.
    <KeyboardAvoidingView
      behavior="padding"
      style={[styles.whole, !isPhoneApp && { paddingBottom: keyboard }]}
    >
      {children}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
