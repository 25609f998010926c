import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef } from 'react';
import { AppState } from 'react-native';
import { strings } from '@/foundation/strings';
import { say } from '@/platform/aloud';
import { useConversation } from '@/shared/conversation/conversation';
import { type ChatDisplayMessage } from '@/shared/conversation/message';
import { receivedText } from '../bubbles/TextBubbles';

/** What is said of a message without words. */
const wordsFor = ({ type, fileName }: ChatDisplayMessage) =>
  ({
    image: strings.newPicture,
    voice: strings.newVoiceNote,
    file: fileName,
    medicinePrescription: strings.medicinePrescriptionMessageHint,
    'ACCEPTED-MEDICAL-RECORD': strings.medicineReportMessageHint,
    'NEW_TREATMENT-PLAN': strings.consultantSentTreatmentPlan,
  })[type];

/** In a group many can write at once. Whoever listens would otherwise be minutes behind. */
const MOST = 3;
/** Milliseconds from one announcement to the next. */
const APART = 5000;

/** Says what others write while the patient is here, with their names. `sender` is for a chat with one person. */
export function useSpokenNews(messages: ChatDisplayMessage[], sender: string | undefined) {
  const { isUpToDate, chatLoading } = useConversation();
  const navigation = use(NavigationContext);
  const known = useRef<string>(undefined);
  const saidAt = useRef(0);
  const newest = messages.find(({ key }) => key)?.key ?? '';
  const tell = useEffectEvent(() => {
    const last = known.current;
    known.current = newest;
    const isHere = AppState.currentState === 'active' && navigation?.isFocused() !== false;
    if (last === undefined || !isHere) return;
    const news = messages.filter(({ key = '', isMine, deleted }) => key > last && !isMine && !deleted);
    const texts = news.toReversed().flatMap((message) => {
      const words = wordsFor(message) ?? receivedText(message);
      return words ? [message.senderName ?? sender, words].filter(Boolean).join(': ') : [];
    });
    if (!texts.length) return;
    saidAt.current = Date.now();
    say(texts.slice(-MOST).join('. '));
  });
  const isReady = isUpToDate && !chatLoading;
  useEffect(() => {
    if (!isReady) return undefined;
    const timer = setTimeout(() => tell(), saidAt.current + APART - Date.now());
    return () => clearTimeout(timer);
  }, [isReady, newest]);
}
