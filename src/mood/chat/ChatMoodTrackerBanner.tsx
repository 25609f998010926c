import { StyleSheet } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { FadeIn } from '@/platform/motion';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

/** Invites a patient who waits for a session to note how they feel. */
export function ChatMoodTrackerBanner({ onPress }: { onPress: () => void }) {
  return (
    <FadeIn duration={950}>
      <Touchable activeOpacity={0.7} onPress={onPress}>
        <VariantView variant="Blue03" style={styles.banner}>
          <AppText look="text" strong>
            {strings.howAreYouToday}
          </AppText>
          <AppText look="note" variant="GrayBase">
            {strings.addYourMood}
          </AppText>
        </VariantView>
      </Touchable>
    </FadeIn>
  );
}

const styles = StyleSheet.create({
  banner: { padding: across.edge, gap: down.tight, borderRadius: corner.box },
});
