import { type ComponentType, type ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { isArabicText, textFonts } from '../host-text';
import { FadeIn } from '../motion';
import { closeAlert, type OpenAlert } from './present';
import { type AlertButton } from './types';

const colours = { cancel: '#5A6478', default: '#3D5FE0', destructive: '#C0343F' };

function Answer({ button, alert }: { button: AlertButton; alert: OpenAlert }) {
  const fonts = textFonts(button.text);
  const style = button.style ?? 'default';
  const press = () => {
    closeAlert(alert);
    button.onPress?.();
  };
  return (
    <Pressable
      role="button"
      onPress={press}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Text
        style={[
          styles.buttonText,
          { color: colours[style] },
          style === 'cancel' ? fonts.plain : fonts.strong,
        ]}
      >
        {button.text}
      </Text>
    </Pressable>
  );
}

export interface AlertWindowProps {
  alert: OpenAlert;
  Window: ComponentType<{ name: string; onRequestClose: () => void; children: ReactNode }>;
}

export function AlertWindow({ alert, Window }: AlertWindowProps) {
  const { title, message, buttons } = alert;
  const rtl = isArabicText(title + (message ?? ''));
  const fonts = textFonts(title + (message ?? ''));
  const textAlign = rtl ? 'right' : 'left';
  const cancel =
    buttons.find(({ style }) => style === 'cancel') ?? (buttons.length === 1 ? buttons[0] : undefined);
  const dismiss = () => {
    if (!cancel) return;
    closeAlert(alert);
    cancel.onPress?.();
  };
  const inColumn = buttons.length > 2 || buttons.some(({ text }) => text.length > 16);
  return (
    <Window name={title} onRequestClose={dismiss}>
      <FadeIn duration={180} style={styles.backdrop}>
        <View style={styles.card}>
          <Text role="heading" style={[styles.title, fonts.strong, { textAlign }]}>
            {title}
          </Text>
          {message ? <Text style={[styles.message, fonts.plain, { textAlign }]}>{message}</Text> : null}
          <View
            style={[
              styles.buttons,
              inColumn ? styles.column : rtl ? styles.rowFromLeft : styles.rowFromRight,
            ]}
          >
            {buttons.map((button, index) => (
              <Answer key={index} button={button} alert={alert} />
            ))}
          </View>
        </View>
      </FadeIn>
    </Window>
  );
}

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: 'rgba(10, 19, 38, 0.42)',
  },
  card: {
    width: '100%',
    maxWidth: 360,
    borderRadius: 20,
    paddingTop: 24,
    paddingHorizontal: 24,
    paddingBottom: 12,
    backgroundColor: '#FFFFFF',
    boxShadow: '0 12px 40px rgba(10, 19, 38, 0.18)',
  },
  title: { fontSize: 18, lineHeight: 26, color: '#0A1326' },
  message: { marginTop: 8, fontSize: 15, lineHeight: 24, color: '#4A5468' },
  buttons: { marginTop: 16, gap: 4 },
  column: { flexDirection: 'column' },
  rowFromRight: { flexDirection: 'row', justifyContent: 'flex-end' },
  rowFromLeft: { flexDirection: 'row-reverse', justifyContent: 'flex-end' },
  button: {
    minHeight: 44,
    minWidth: 64,
    paddingHorizontal: 16,
    borderRadius: 12,
    outlineColor: '#9DB1FA',
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { backgroundColor: '#EEF2FE' },
  buttonText: { fontSize: 16 },
});
