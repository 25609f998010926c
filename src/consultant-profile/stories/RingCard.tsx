import { type ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { StoryRing } from './StoryRing';

interface RingCardProps extends ComponentProps<typeof StoryRing> {
  name: string;
  onPress: () => void;
}

/** A way into stories, in a row of them. */
export function RingCard({ name, onPress, ...ring }: RingCardProps) {
  return (
    <Touchable
      activeOpacity={0.7}
      aria-label={ring.isSeen === false ? `${name}, ${strings.newStory}` : name}
      onPress={onPress}
      style={[styles.card, { width: width(ring.size + 14) }]}
    >
      <StoryRing {...ring} />
      <AppText look="tiny" textAlign="center" numberOfLines={2}>
        {name}
      </AppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({ card: { alignItems: 'center', gap: down.tight } });
