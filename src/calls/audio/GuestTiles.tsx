import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut, type SharedValue } from 'react-native-reanimated';
import { type MeetingParty } from '@/foundation/store/types';
import { across } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { useCallContext } from '../call-context';
import { halvioIcon, micOffBlackIcon } from '../icons';
import { SoundLevelComponent } from './SoundLevelComponent';

/** Who takes part beside the consultant. */
export function GuestTiles() {
  const { guestUid, guestAnimation, patientUid, patientAnimation } = useCallContext();
  return (
    <Animated.View entering={FadeIn} exiting={FadeOut} style={styles.all}>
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
    <AppText look="text" strong numberOfLines={1} style={styles.name}>
      {name}
    </AppText>
    {party?.hasAudio ? (
      <SoundLevelComponent animationValue={level} />
    ) : (
      <View style={styles.muted}>
        <AppIcon icon={micOffBlackIcon} size={20} />
      </View>
    )}
  </VariantView>
);

const styles = StyleSheet.create({
  all: { width: '100%' },
  row: { gap: across.edge },
  tile: {
    width: width(183),
    height: height(208),
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  name: { position: 'absolute', left: width(12), bottom: height(12) },
  muted: { position: 'absolute', top: height(8), right: width(8) },
});
