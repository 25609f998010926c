import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { isArabicText, textFonts } from '../host-text';
import { hide, type PageNotice, press, takeDown } from './board';

/** Long enough to read calmly. The clock stands still while the notice is pointed at or the page is hidden. */
const SHOWN_FOR = 8000;

function useLeavesByItself(id: string, held: boolean) {
  useEffect(() => {
    if (held) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const count = () => {
      clearTimeout(timer);
      if (!document.hidden) timer = setTimeout(() => hide(id), SHOWN_FOR);
    };
    count();
    document.addEventListener('visibilitychange', count);
    return () => {
      clearTimeout(timer);
      document.removeEventListener('visibilitychange', count);
    };
  }, [id, held]);
}

export function DeviceNoticeCard({ notice }: { notice: PageNotice }) {
  const { id, title, body, subtitle } = notice;
  const [held, setHeld] = useState(false);
  useLeavesByItself(id, held);
  const rtl = isArabicText(title + body);
  const fonts = textFonts(title + body);
  const textAlign = rtl ? 'right' : 'left';
  const row = rtl ? styles.rowFromRight : styles.row;
  return (
    <View
      onPointerEnter={() => setHeld(true)}
      onPointerLeave={() => setHeld(false)}
      style={[styles.card, row, arriving]}
    >
      <Pressable
        role="button"
        aria-label={[title, body].filter(Boolean).join('. ')}
        onPress={() => press(notice)}
        style={({ pressed }) => [styles.body, row, pressed && styles.pressed]}
      >
        <View style={styles.dot} />
        <View style={styles.texts}>
          <View style={[styles.heading, row]}>
            {title ? <Text style={[styles.title, fonts.strong, { textAlign }]}>{title}</Text> : null}
            {subtitle ? <Text style={[styles.subtitle, fonts.plain]}>{subtitle}</Text> : null}
          </View>
          {body ? (
            <Text numberOfLines={4} style={[styles.message, fonts.plain, { textAlign }]}>
              {body}
            </Text>
          ) : null}
        </View>
      </Pressable>
      <Pressable
        role="button"
        aria-label={rtl ? 'إغلاق الإشعار' : 'Close notification'}
        onPress={() => takeDown([id])}
        style={({ pressed }) => [styles.close, pressed && styles.pressed]}
      >
        <CloseMark />
      </Pressable>
    </View>
  );
}

/** Keyframes exist in the browser's styles only. */
const arriving = {
  animationDuration: '260ms',
  animationTimingFunction: 'ease-out',
  animationKeyframes: {
    from: { opacity: 0, transform: 'translateY(-12px)' },
    to: { opacity: 1, transform: 'translateY(0)' },
  },
} as object;

const CloseMark = () => (
  <Svg width={14} height={14} viewBox="0 0 14 14" aria-hidden>
    <Path d="M2 2 L12 12 M12 2 L2 12" stroke="#7B8292" strokeWidth={1.8} strokeLinecap="round" />
  </Svg>
);

const styles = StyleSheet.create({
  card: {
    width: '100%',
    maxWidth: 440,
    borderRadius: 18,
    backgroundColor: '#FFFFFF',
    boxShadow: '0 8px 30px rgba(10, 19, 38, 0.16)',
    overflow: 'hidden',
  },
  row: { flexDirection: 'row' },
  rowFromRight: { flexDirection: 'row-reverse' },
  body: { flex: 1, gap: 12, paddingVertical: 14, paddingHorizontal: 16 },
  pressed: { backgroundColor: '#F3F5FB' },
  dot: { width: 8, height: 8, marginTop: 8, borderRadius: 4, backgroundColor: '#486DF6' },
  texts: { flex: 1, gap: 2 },
  heading: { gap: 8, alignItems: 'baseline' },
  title: { flexShrink: 1, flexGrow: 1, fontSize: 15, lineHeight: 24, color: '#0A1326' },
  subtitle: { fontSize: 12, color: '#7B8292' },
  message: { fontSize: 14, lineHeight: 22, color: '#4A5468' },
  close: { width: 48, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
});
