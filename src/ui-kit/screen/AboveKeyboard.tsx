import { type ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet } from 'react-native';
import { isPhoneApp } from '@/platform/device';
import { useKeyboardHeight } from '@/platform/keyboard';

/** Keeps what stands at the lower edge of a screen above the on-screen keyboard. Sheets do so by themselves. */
export function AboveKeyboard({ children }: { children: ReactNode }) {
  const keyboard = useKeyboardHeight();
  return (
    // A browser's keyboard covers the page and leaves its size as it is.
    <KeyboardAvoidingView
      behavior="padding"
      style={[styles.whole, !isPhoneApp && { paddingBottom: keyboard }]}
    >
      {children}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
