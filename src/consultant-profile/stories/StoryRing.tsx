import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { width } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';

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
