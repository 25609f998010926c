import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { pictureAddress } from '@/server/consultants';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';

/** A consultant's record, or what a list has made of it. */
export interface Face {
  profile_image?: string;
  profile_image_hash?: string;
  imageUrl?: string | null;
  imageBlurHash?: string;
}

export const addressOfFace = (face?: Face) =>
  face?.imageUrl || pictureAddress(face?.profile_image ?? '') || undefined;

interface ConsultantFacesProps {
  consultants: Face[];
  /** The space between the faces. */
  gap?: number;
  /** The style of the circle, which fills its place. */
  style?: StyleProp<ViewStyle>;
}

/** The faces of up to three consultants in one circle. More couldn't be told apart, and leave it empty. */
export function ConsultantFaces({ consultants, gap = 1, style }: ConsultantFacesProps) {
  const [first, ...others] = consultants.length > 3 ? [] : consultants;
  return (
    <View style={[styles.circle, { gap }, style]}>
      {first ? <Picture face={first} /> : null}
      {others.length ? (
        <View style={[styles.half, { gap }]}>
          {others.map((face, index) => (
            <Picture key={index} face={face} />
          ))}
        </View>
      ) : null}
    </View>
  );
}

const Picture = ({ face }: { face: Face }) => (
  <ImageWithBlurhash
    imageUri={addressOfFace(face)}
    blurhash={face.profile_image_hash || face.imageBlurHash}
    resizeMode="cover"
    imageStyle={styles.picture}
  />
);

const styles = StyleSheet.create({
  // The first one is on the left in both languages.
  circle: { flex: 1, flexDirection: 'row', borderRadius: 999, overflow: 'hidden' },
  half: { flex: 1 },
  picture: { flex: 1 },
});
