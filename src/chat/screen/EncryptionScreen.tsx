import { useChatContext } from '@/chat/chat-context';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { encryptionSuccessIcon, sslIcon } from '@/chat-messages/icons';
import { useAfter } from '@/foundation/here';
import { across, down } from '@/foundation/look';
import { height, useCustomInsets, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { BackComponent } from '@/ui-kit/header/BackComponent';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { AppText } from '@/ui-kit/text/AppText';
import { LiveView } from '@/ui-kit/view/LiveView';
import { Row } from '@/ui-kit/view/Row';

/** Milliseconds in which the patient reads that the chat is private. */
const READ = 2500;

/** Covers the chat while its keys are exchanged, and then says that it is private. The way back stays open. */
export function EncryptionScreen() {
  const { showPending, hasKey } = useChatContext();
  const [isShown, setIsShown] = useState(showPending);
  if (showPending && !isShown) setIsShown(true);
  // The exchange was given up. It goes on behind the chat, which needs no cover for that.
  if (!showPending && !hasKey && isShown) setIsShown(false);
  useAfter(showPending ? undefined : READ, () => setIsShown(false));
  return isShown ? <Cover isDone={!showPending} /> : null;
}

function Cover({ isDone }: { isDone: boolean }) {
  const { top, bottom } = useCustomInsets();
  const { blurBackgroundColor } = useColors();
  return (
    <Animated.View
      entering={FadeIn}
      exiting={FadeOut}
      style={[styles.cover, { backgroundColor: blurBackgroundColor, paddingTop: top, paddingBottom: bottom }]}
    >
      <AppStatusBar barStyle="light-content" />
      <Row style={styles.top}>
        <BackComponent colorFont="white" />
      </Row>
      <LiveView aria-live="polite" style={styles.middle}>
        <View style={styles.picture}>
          {isDone ? (
            <AppIcon icon={encryptionSuccessIcon} size={72} />
          ) : (
            <ActivityIndicator color="white" size="large" />
          )}
        </View>
        <AppText look="body" variant="WhiteBase" textAlign="center">
          {isDone ? strings.encrSuccess : strings.encrPending}
        </AppText>
      </LiveView>
      <AppIcon icon={sslIcon} width={width(70)} height={width(32)} style={styles.secure} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center' },
  top: { alignSelf: 'stretch', paddingVertical: down.edge, paddingHorizontal: across.edge },
  middle: { flex: 1, justifyContent: 'center', alignItems: 'center', gap: down.edge, padding: across.edge },
  secure: { marginBottom: height(50) },
  picture: { width: width(72), height: width(72), alignItems: 'center', justifyContent: 'center' },
});
