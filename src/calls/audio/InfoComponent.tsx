import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut, type SharedValue } from 'react-native-reanimated';
import { across, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { type MeetingParty } from '@/foundation/store/types';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { LiveView } from '@/ui-kit/view/LiveView';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { useCallContext } from '../call-context';
import { micOffGrayIcon, halvioIcon, micOffBlackIcon } from '../icons';
import { OtherSidePicture, useOtherSide } from './OtherSide';
import { SoundLevelComponent, SpeakingHalo } from './SoundLevelComponent';
import { useCallDuration, useIsCallLost } from './use-call-duration';

/** Who is on the other side of a call without pictures. */
export function InfoComponent() {
  const colors = useColors();
  const { patientUid, guestUid } = useCallContext();
  const { name, level, endMessage } = useOtherSide();
  // A guest who has left must not seem to be listening.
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
        <AppText look="text" textAlign="center" style={styles.end}>
          {endMessage}
        </AppText>
      ) : null}
    </View>
  );
}

const SIDE = height(108);

/** The line below the other side's name: awaited, muted, or how long the call has run. */
export function CallTimer() {
  const { isFromAdmin, adminUid, consultantUid, callStartTime } = useCallContext();
  const duration = useCallDuration(callStartTime);
  const isLost = useIsCallLost();
  const party = isFromAdmin ? adminUid : consultantUid;
  const isHere = party !== undefined && !party.isOffline;

  if (isHere && party.hasAudio === false) {
    return (
      <LiveView aria-live="polite">
        <Row alignItems="center" style={styles.muted}>
          <AppIcon icon={micOffGrayIcon} size={16} />
          <AppText look="text" variant="GrayBase">
            {isFromAdmin ? strings.muteMessage2 : strings.muteMessage}
          </AppText>
        </Row>
      </LiveView>
    );
  }
  const waiting = isFromAdmin ? strings.calling : strings.waitingForSpecialist;
  const text = isLost ? (duration ?? strings.downNetworkQuality) : (isHere && duration) || waiting;
  return (
    <AppText
      look="text"
      variant="GrayBase"
      textAlign="center"
      // A screen reader would read out each second.
      aria-live={text === duration ? undefined : 'polite'}
      style={styles.time}
    >
      {text}
    </AppText>
  );
}

/** Who takes part beside the consultant. */
function GuestTiles() {
  const { guestUid, guestAnimation, patientUid, patientAnimation } = useCallContext();
  return (
    <Animated.View entering={FadeIn} exiting={FadeOut} style={styles.guestTilesAll}>
      <Row justifyContent="center" style={styles.row}>
        <Tile name={strings.guest} party={guestUid} level={guestAnimation} />
        <Tile name={strings.you} party={patientUid} level={patientAnimation} />
      </Row>
    </Animated.View>
  );
}

interface TileProps {
  name: string;
  party: MeetingParty | undefined;
  level: SharedValue<number>;
}

const Tile = ({ name, party, level }: TileProps) => (
  <VariantView variant="Blue03" style={styles.tile}>
    <AppIcon icon={halvioIcon} size={72} />
    <AppText look="text" strong numberOfLines={1} style={styles.guestTilesName}>
      {name}
    </AppText>
    {party?.hasAudio ? (
      <SoundLevelComponent animationValue={level} />
    ) : (
      <View style={styles.guestTilesMuted}>
        <AppIcon icon={micOffBlackIcon} size={20} />
      </View>
    )}
  </VariantView>
);

const styles = StyleSheet.create({
  all: { alignItems: 'center', marginTop: height(64) },
  round: { borderRadius: SIDE / 2 },
  picture: { width: SIDE, height: SIDE, borderRadius: SIDE / 2 },
  name: { marginTop: down.edge, paddingHorizontal: across.edge },
  space: { height: height(32) },
  end: { marginTop: down.near, paddingHorizontal: across.edge },
  muted: { gap: across.tight },
  // The digits keep their places while they change.
  time: { fontVariant: ['tabular-nums'] },
  guestTilesAll: { width: '100%' },
  row: { gap: across.edge },
  tile: {
    width: width(183),
    height: height(208),
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  guestTilesName: { position: 'absolute', left: width(12), bottom: height(12) },
  guestTilesMuted: { position: 'absolute', top: height(8), right: width(8) },
});
