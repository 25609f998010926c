import { useEffect, useState, useSyncExternalStore } from 'react';
import { StyleSheet } from 'react-native';
import { FadeInLeft, FadeInRight, FadeOutLeft, FadeOutRight } from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { across } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { isInCall, watchInCall } from '@/platform/audio';
import { useConversation } from '@/shared/conversation/conversation';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { AnimatedRow } from '@/ui-kit/view/AnimatedRow';
import { attachmentIcon, imagesIcon, microphoneIcon } from '../icons';
import { useMicrophone } from '../voice/use-microphone';

interface AttachmentRowProps {
  /** They stand beside an empty field only. */
  isEmpty: boolean;
  onRecord: () => void;
}

/** Milliseconds. Whoever has just sent a text may write on. */
const DELAY = { hide: 250, show: 500 };

function useIsShown(isEmpty: boolean) {
  const [isShown, setIsShown] = useState(isEmpty);
  useEffect(() => {
    const timer = setTimeout(() => setIsShown(isEmpty), isEmpty ? DELAY.show : DELAY.hide);
    return () => clearTimeout(timer);
  }, [isEmpty]);
  return isShown;
}

/** What can be sent beside a text. */
export function AttachmentRow({ isEmpty, onRecord }: AttachmentRowProps) {
  const { sendImageMessage, sendFileMessage } = useConversation();
  const askForMicrophone = useMicrophone();
  // A call has the microphone.
  const isCalling = useSyncExternalStore(watchInCall, isInCall);
  const rtl = useRtl();
  const [Entering, Exiting] = rtl ? [FadeInLeft, FadeOutLeft] : [FadeInRight, FadeOutRight];
  if (!useIsShown(isEmpty)) return null;

  const record = async () => {
    if (await askForMicrophone()) onRecord();
  };
  const buttons = [
    { icon: imagesIcon, label: strings.sendPhoto, onPress: sendImageMessage },
    { icon: attachmentIcon, label: strings.sendDocument, onPress: sendFileMessage },
    ...(isCalling ? [] : [{ icon: microphoneIcon, label: strings.recordVoiceNote, onPress: record }]),
  ];
  return (
    <AnimatedRow entering={Entering.duration(200)} exiting={Exiting.duration(150)} style={styles.row}>
      {buttons.map(({ icon, label, onPress }) => (
        <AppPressableIcon
          key={label}
          icon={icon}
          onPress={() => void onPress()}
          touchableOpacity
          touchableProps={{ 'aria-label': label, hitSlop: 8, activeOpacity: 0.6 }}
        />
      ))}
    </AnimatedRow>
  );
}

const styles = StyleSheet.create({
  // As high as the button beside it, which stands at the last line of a long text.
  row: { alignItems: 'center', gap: across.edge, height: height(56) },
});
