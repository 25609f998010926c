import { useEffect } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { textFonts } from '../host-text';
import { chime } from '../notices/chime';
import { answer, decline } from './service.web';
import { type SystemCall } from './types';

const RINGS_EVERY = 2500;

const texts = {
  ar: { incoming: 'مكالمة واردة من هالفيو', answer: 'رد', decline: 'رفض' },
  en: { incoming: 'Incoming call on Halvio', answer: 'Answer', decline: 'Decline' },
};

/** This layer doesn't know the app's language, only that of the page. */
const pageTexts = () => texts[document.documentElement.lang === 'en' ? 'en' : 'ar'];

/** What a page shows in place of a phone's call screen. */
export function CallCard({ call: { id, caller } }: { call: SystemCall }) {
  useEffect(() => {
    chime();
    const timer = setInterval(chime, RINGS_EVERY);
    return () => clearInterval(timer);
  }, []);
  const words = pageTexts();
  const fonts = textFonts(words.answer);
  return (
    <View role="alertdialog" aria-label={`${words.incoming}. ${caller}`} style={styles.card}>
      <Text style={[styles.incoming, fonts.plain]}>{words.incoming}</Text>
      <Text numberOfLines={2} style={[styles.caller, textFonts(caller).strong]}>
        {caller}
      </Text>
      <View style={[styles.buttons, words === texts.ar && styles.fromRight]}>
        <Pressable role="button" onPress={() => decline(id)} style={[styles.button, styles.decline]}>
          <Text style={[styles.label, styles.declineLabel, fonts.strong]}>{words.decline}</Text>
        </Pressable>
        <Pressable role="button" onPress={() => answer(id)} style={[styles.button, styles.answer]}>
          <Text style={[styles.label, styles.answerLabel, fonts.strong]}>{words.answer}</Text>
        </Pressable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '100%',
    maxWidth: 440,
    padding: 16,
    borderRadius: 18,
    backgroundColor: '#FFFFFF',
    boxShadow: '0 8px 40px rgba(10, 19, 38, 0.28)',
  },
  incoming: { fontSize: 13, lineHeight: 20, textAlign: 'center', color: '#4A5468' },
  caller: { marginTop: 4, fontSize: 20, lineHeight: 30, textAlign: 'center', color: '#0A1326' },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 16 },
  fromRight: { flexDirection: 'row-reverse' },
  button: { flex: 1, height: 56, borderRadius: 8, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 17 },
  answer: { backgroundColor: '#486DF6' },
  answerLabel: { color: '#FFFFFF' },
  decline: { backgroundColor: '#FDEBEB' },
  declineLabel: { color: '#DB1818' },
});
