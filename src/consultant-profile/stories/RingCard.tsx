import { type ComponentProps } from 'react';
import { type ViewStyle } from 'react-native';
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
      style={ringCard(ring.size)}
    >
      <StoryRing {...ring} />
      <AppText look="tiny" textAlign="center" numberOfLines={2}>
        {name}
      </AppText>
    </Touchable>
  );
}

/** For a ring of this size, in design points. */
export const ringCard = (size: number): ViewStyle => ({
  alignItems: 'center',
  gap: down.tight,
  width: width(size + 14),
});
