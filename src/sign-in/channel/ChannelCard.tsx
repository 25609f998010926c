/*
 * Draws one option of a radio group as a card with an icon, a title and a subtitle. It keeps no
 * state: the caller passes `isSelected` and changes it in `onPress`, so a press alone alters
 * nothing here.
 */
import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { AnimatedScalableButton } from '@/ui-kit/view/AnimatedScalableButton';
import { Row } from '@/ui-kit/view/Row';

interface ChannelCardProps {
  icon: string;
  title: string;
  subtitle: string;
  isSelected: boolean;
  /**
   * Also called when the card is already selected, so the handler must bear repeats.
   */
  onPress: () => void;
}

export function ChannelCard({ icon, title, subtitle, isSelected, onPress }: ChannelCardProps) {
  return (
    <AnimatedScalableButton
      accessibilityRole="radio"
      aria-checked={isSelected}
      aria-label={title}
      onPress={onPress}
    >
      <Row
        alignItems="center"
        variant={isSelected ? 'Blue03' : 'WhiteBase'}
        borderVariant={isSelected ? 'Blue01' : 'Gray03'}
        style={styles.card}
      >
        <AppIcon icon={icon} variant={isSelected ? 'BlueBase' : 'BlackBase'} variantType="stroke" />
        <View style={styles.texts}>
          <AppText look="text" strong variant={isSelected ? 'BlueBase' : 'BlackBase'}>
            {title}
          </AppText>
          <AppText look="note" variant={isSelected ? 'BlueBase' : 'GrayBase'}>
            {subtitle}
          </AppText>
        </View>
      </Row>
    </AnimatedScalableButton>
  );
}

/**
 * `flex: 1` gives the texts the width left beside the icon, so a long subtitle wraps inside the
 * card.
 */
const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: corner.box, padding: across.edge, gap: across.near },
  texts: { flex: 1, gap: down.tight },
});
