import { StyleSheet, View } from 'react-native';
import { width } from '@/foundation/sizing';
import { pictureAddress } from '@/server/consultants';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';

/** A consultant's record, or what a list has made of one. */
export interface PictureEntry {
  profile_image?: string;
  profile_image_hash?: string;
  imageUrl?: string;
  imageBlurHash?: string;
}

export const getConsultantProfileImage = (entry?: PictureEntry) =>
  entry?.imageUrl || pictureAddress(entry?.profile_image ?? '') || undefined;

/** The faces of up to three consultants in one circle. */
export function ConsultantsImages({ consultants }: { consultants: PictureEntry[] }) {
  if (!getConsultantProfileImage(consultants[0])) return null;
  const [first, ...others] = consultants.length > 3 ? [] : consultants;
  return (
    <View style={styles.ring}>
      <View style={styles.circle}>
        {first ? <Picture entry={first} /> : null}
        {others.length ? (
          <View style={styles.half}>
            {others.map((entry, index) => (
              <Picture key={index} entry={entry} />
            ))}
          </View>
        ) : null}
      </View>
    </View>
  );
}

const Picture = ({ entry }: { entry: PictureEntry }) => (
  <ImageWithBlurhash
    imageUri={getConsultantProfileImage(entry)}
    blurhash={entry.profile_image_hash || entry.imageBlurHash}
    resizeMode="cover"
    imageStyle={styles.picture}
  />
);

const SIDE = width(48);

const styles = StyleSheet.create({
  ring: { width: SIDE, height: SIDE, padding: 1, borderRadius: SIDE / 2, backgroundColor: 'white' },
  // The first one is on the left in both languages.
  circle: { flex: 1, flexDirection: 'row', gap: 1, borderRadius: SIDE / 2, overflow: 'hidden' },
  half: { flex: 1, gap: 1 },
  picture: { flex: 1 },
});
