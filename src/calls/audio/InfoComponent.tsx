import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { AppText } from '@/ui-kit/text/AppText';
import { useCallContext } from '../call-context';
import { CallTimer } from './CallTimer';
import { GuestTiles } from './GuestTiles';
import { OtherSidePicture, useOtherSide } from './OtherSide';
import { SpeakingHalo } from './SpeakingHalo';

/** Who is on the other side of a call without pictures. */
export function InfoComponent() {
  const colors = useColors();
  const { patientUid, guestUid } = useCallContext();
  const { name, level, endMessage } = useOtherSide();
  // Whoever has left must not seem to be listening.
  const hasGuest = patientUid !== undefined && guestUid !== undefined && !guestUid.isOffline;
  const halo = hasGuest ? colors.lighterBlueBackground : colors.lightOrangeBackground;
  return (
    <View style={styles.all}>
      <View>
        <SpeakingHalo level={level} largest={2} style={[styles.round, { backgroundColor: halo }]} />
        <OtherSidePicture style={styles.picture} />
      </View>
      {name ? (
        <AppText look="headline" weight="400" textAlign="center" numberOfLines={2} style={styles.name}>
          {name}
        </AppText>
      ) : null}
      <CallTimer />
      <View style={styles.space} />
      {hasGuest ? <GuestTiles /> : null}
      {endMessage ? (
        <AppText look="text" variant="OrangeBase" textAlign="center" style={styles.end}>
          {endMessage}
        </AppText>
      ) : null}
    </View>
  );
}

const SIDE = height(108);

const styles = StyleSheet.create({
  all: { alignItems: 'center', marginTop: height(64) },
  round: { borderRadius: SIDE / 2 },
  picture: { width: SIDE, height: SIDE, borderRadius: SIDE / 2 },
  name: { marginTop: down.edge, paddingHorizontal: across.edge },
  space: { height: height(32) },
  end: { marginTop: down.near, paddingHorizontal: across.edge },
});
