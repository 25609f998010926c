import { useChatContext } from '@/chat/chat-context';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useIsAhead } from '@/shared/use-is-ahead';
import { across, corner, down, TOUCH } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { useChatCall } from './use-chat-call';

/** The way into the call while the session runs and the patient isn't in it. */
export function OngoingSection() {
  const { appointment, velmorAppointment } = useChatContext();
  const isCalling = useAppSelector((state) => state.callAppointment.appointment !== null);
  const callEndTime = velmorAppointment?.callEndTime;
  const isInTime = useIsAhead(callEndTime) || callEndTime === undefined;
  return appointment.status === 'on-going' && !isCalling && isInTime ? <JoinCard /> : null;
}

function JoinCard() {
  const { consultant } = useChatContext();
  const startChatCall = useChatCall();
  return (
    <Animated.View entering={FadeIn.delay(500).duration(700)} exiting={FadeOut.duration(700)}>
      <Row alignItems="center" variant="GreenBase" style={styles.card}>
        <ImageWithBlurhash
          imageUri={consultant.profile_image}
          blurhash={consultant.profile_image_hash}
          imageStyle={styles.picture}
        />
        <View style={styles.texts}>
          <AppText look="text" strong numberOfLines={1}>
            {localText(consultant.nameV2) || consultant.name}
          </AppText>
          <AppText look="note">{strings.ongoingCall}</AppText>
        </View>
        <Touchable activeOpacity={0.7} onPress={() => void startChatCall('audio')} style={styles.button}>
          <AppText look="text" strong>
            {strings.joinNow}
          </AppText>
        </Touchable>
      </Row>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: {
    padding: across.near,
    gap: across.near,
    borderRadius: corner.box,
    marginHorizontal: across.edge,
    marginVertical: down.edge,
  },
  picture: { width: width(44), height: width(44), borderRadius: width(22) },
  texts: { flex: 1 },
  button: {
    minHeight: TOUCH,
    justifyContent: 'center',
    paddingHorizontal: across.edge,
    borderRadius: corner.box,
    backgroundColor: 'white',
  },
});
