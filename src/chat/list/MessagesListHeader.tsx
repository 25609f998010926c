import { useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { css, useReducedMotion } from 'react-native-reanimated';
import { ChooseCommunicationOptionHeader } from '@/chat/communication/ChooseCommunicationOptionHeader';
import { ChatContext } from '@/foundation/contexts';
import { across, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { isKey } from '@/foundation/text';
import { onValue } from '@/platform/realtime';
import { useUserId } from '@/server/account';
import { pictureAddress } from '@/server/consultants';
import { useFirebaseListener } from '@/server/realtime';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { VariantView } from '@/ui-kit/view/VariantView';
import { chatIdOf } from '../encryption/chat-id';

/** Stands below the newest message: that the consultant writes, and the choice of how to meet. */
export function MessagesListHeader() {
  const { appointment, chatLoading } = useContext(ChatContext);
  const { consultant, status } = appointment;
  const isTyping = useConsultantTyping(consultant?._id);
  return (
    <View accessibilityLiveRegion="polite">
      {isTyping ? (
        <View role="status" aria-label={strings.consultantWrites} style={styles.typing}>
          <ImageWithBlurhash
            imageUri={pictureAddress(consultant?.profile_image ?? '')}
            blurhash={consultant?.profile_image_hash}
            imageStyle={styles.picture}
          />
          <VariantView variant="Gray03" style={styles.bubble}>
            <Dot delay={0} />
            <Dot delay={150} />
            <Dot delay={300} />
          </VariantView>
        </View>
      ) : null}
      {chatLoading && status !== 'pending' ? null : <ChooseCommunicationOptionHeader />}
    </View>
  );
}

function useConsultantTyping(consultantId: string | undefined) {
  const userId = useUserId();
  const [isTyping, setIsTyping] = useState(false);
  useFirebaseListener(() => {
    if (!isKey(consultantId) || !isKey(userId)) return undefined;
    return onValue(`conversations-typing/${chatIdOf(consultantId, userId)}/consultantTyping`, (value) =>
      setIsTyping(Boolean(value)),
    );
  }, [consultantId, userId]);
  return isTyping;
}

const bounce = css.keyframes({
  '0%': { transform: [{ translateY: 0 }] },
  '30%': { transform: [{ translateY: -4 }] },
  '60%': { transform: [{ translateY: 0 }] },
});

function Dot({ delay }: { delay: number }) {
  const { GrayBase } = useColors();
  const isStill = useReducedMotion();
  const moving = {
    animationName: bounce,
    animationDuration: 1200,
    animationDelay: delay,
    animationIterationCount: 'infinite',
  } as const;
  return <Animated.View style={[styles.dot, { backgroundColor: GrayBase }, isStill ? null : moving]} />;
}

const styles = StyleSheet.create({
  // The consultant's side is the left one in both languages.
  typing: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: across.close,
    paddingHorizontal: across.edge,
    paddingBottom: down.edge,
  },
  picture: { width: width(40), height: width(40), borderRadius: width(20) },
  bubble: {
    flexDirection: 'row',
    gap: 4,
    paddingHorizontal: across.near,
    paddingVertical: down.near,
    borderRadius: 16,
    borderBottomLeftRadius: 0,
  },
  dot: { width: 7, height: 7, borderRadius: 4 },
});
