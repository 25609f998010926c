import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, corner, down, tall } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { AppearsLater } from '../pieces/AppearsLater';
import { writingArabicIcon, writingEnglishIcon } from './icons';

/** Invites a patient who waits for a session to note how they feel. */
export function ChatMoodTrackerBanner({ onPress }: { onPress: () => void }) {
  const rtl = useRtl();
  return (
    <AppearsLater delay={950} duration={600}>
      <Touchable activeOpacity={0.8} onPress={onPress}>
        <LinearGradient
          colors={['#B3C1F1', '#D7F5EE']}
          start={{ x: rtl ? 1 : 0, y: 0 }}
          end={{ x: rtl ? 0 : 1, y: 0 }}
          style={styles.card}
        >
          <View style={[styles.circle, styles.large]} />
          <View style={[styles.circle, styles.middle]} />
          <View style={[styles.circle, styles.small]} />
          <View style={[styles.drawing, rtl ? styles.atLeft : styles.atRight]}>
            <AppIcon icon={rtl ? writingArabicIcon : writingEnglishIcon} size={DRAWING} />
          </View>
          <View style={[styles.words, { alignItems: rtl ? 'flex-end' : 'flex-start' }]}>
            <AppText look="text" strong style={styles.title}>
              {strings.chatMoodTrackerTitle}
            </AppText>
            <VariantView variant="WhiteBase" style={styles.pill}>
              <AppText look="note" strong>
                {strings.writeNow}
              </AppText>
            </VariantView>
          </View>
        </LinearGradient>
      </Touchable>
    </AppearsLater>
  );
}

const DRAWING = width(150);
const round = (points: number) => ({ width: width(points), height: width(points) });

const styles = StyleSheet.create({
  card: { borderRadius: corner.box, overflow: 'hidden' },
  circle: { position: 'absolute', borderRadius: corner.round, backgroundColor: 'rgba(255, 255, 255, 0.16)' },
  large: { ...round(138), right: width(-34), bottom: width(-50) },
  middle: { ...round(28), right: width(116), bottom: width(14) },
  small: { ...round(11), right: width(152), bottom: width(44) },
  drawing: { position: 'absolute', top: 0 },
  // The pencil of the picture leaves room on that side, which the title needs on the other.
  atLeft: { left: width(-16) },
  atRight: { right: 0 },
  words: { gap: down.edge, padding: across.edge },
  title: { maxWidth: '72%' },
  pill: {
    minHeight: tall.chip,
    paddingHorizontal: across.near,
    justifyContent: 'center',
    borderRadius: corner.round,
  },
});
