import { LinearGradient } from 'expo-linear-gradient';
import { type ComponentProps } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import { down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';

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

interface StoryRingProps {
  /** Design points. */
  size: number;
  imageUri: string;
  blurhash?: string;
  isSeen?: boolean;
}

/** A round picture whose ring has colours as long as there is something new behind it. */
export function StoryRing({ size, imageUri, blurhash, isSeen = false }: StoryRingProps) {
  const { Gray01 } = useColors();
  const round = (side: number) => ({
    width: width(side),
    height: width(side),
    borderRadius: width(side / 2),
  });
  const edge = size > 40 ? 2 : 1;
  return (
    <LinearGradient
      colors={isSeen ? [Gray01, Gray01] : ['#FF2CF7', '#66D1EE']}
      style={[styles.ring, round(size)]}
    >
      <ImageWithBlurhash
        imageUri={imageUri}
        blurhash={blurhash}
        resizeMode="cover"
        imageStyle={[styles.picture, round(size - 4), { borderWidth: width(edge) }]}
      />
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  ring: { alignItems: 'center', justifyContent: 'center' },
  // The ring's colours don't shine through while the picture loads.
  picture: { borderColor: 'white', backgroundColor: 'white' },
});
