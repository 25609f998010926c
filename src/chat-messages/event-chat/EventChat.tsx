import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useEventChatContext } from '@/foundation/contexts';
import { useCustomInsets } from '@/foundation/sizing';
import { useResetUnReadEventChatCount } from '@/server/events';
import { PhotoFrame } from '@/shared/photo-frame/PhotoFrame';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { VariantView } from '@/ui-kit/view/VariantView';
import { AboveKeyboard } from '@/ui-kit/screen/AboveKeyboard';
import { EventChatHeader } from './EventChatHeader';
import { EventChatHOC } from './EventChatHOC';
import { EventChatInput } from './EventChatInput';
import { EventChatList } from './EventChatList';
import { EventChatModals } from './EventChatModals';

/** The group chat of an event or a support group. */
function EventChat() {
  const { eventId, showImagesModal, messages, chatLoading } = useEventChatContext();
  const isFocused = useIsFocused();
  const { bottom } = useCustomInsets();
  const [showMediaModal, setShowMediaModal] = useState(false);
  const translateYImageModal = useSharedValue(0);
  const translateYMediaModal = useSharedValue(0);
  const translateYRateModal = useSharedValue(0);

  // Nobody waits for it: the next visit clears the count as well.
  const { mutate } = useResetUnReadEventChatCount(eventId);
  const reset = useEffectEvent(() => mutate());
  const newest = messages.find(({ isMine }) => !isMine)?.key;
  useEffect(() => {
    if (isFocused && !chatLoading) reset();
  }, [isFocused, chatLoading, newest]);

  return (
    <View {...hiddenFromRecordings} style={styles.whole}>
      <AppStatusBar
        translucent
        barStyle={showImagesModal || showMediaModal ? 'light-content' : 'dark-content'}
      />
      <RecedingPage behind={[translateYImageModal, translateYMediaModal, translateYRateModal]}>
        <AboveKeyboard>
          <EventChatHeader setShowMediaModal={setShowMediaModal} />
          <EventChatList />
          <EventChatInput />
        </AboveKeyboard>
        <VariantView variant="Gray03" style={{ height: bottom }} />
      </RecedingPage>
      <PhotoFrame />
      <EventChatModals
        {...{ showMediaModal, setShowMediaModal }}
        {...{ translateYImageModal, translateYMediaModal, translateYRateModal }}
      />
    </View>
  );
}

export default EventChatHOC(EventChat);

const styles = StyleSheet.create({ whole: { flex: 1 } });
