import { StyleSheet, View } from 'react-native';
import { down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { AppText } from '@/ui-kit/text/AppText';

interface MoodHeadProps {
  /** The address of the mood's picture. */
  address: string;
  blurhash: string;
  name: string;
  /** When it was recorded. */
  date: string;
}

/** Says which mood this is about, and when it was recorded. */
export const MoodHead = ({ address, blurhash, name, date }: MoodHeadProps) => (
  <View style={styles.head}>
    <ImageWithBlurhash imageUri={address} blurhash={blurhash} imageStyle={styles.face} />
    <AppText look="headline" textAlign="center">
      {name}
    </AppText>
    <AppText look="text" variant="Black02" textAlign="center">
      {date}
    </AppText>
  </View>
);

const FACE = width(96);

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: down.close },
  face: { width: FACE, height: FACE, borderRadius: FACE / 2 },
});
