import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useIsAhead } from '@/shared/use-is-ahead';
import { ChatContext } from '@/foundation/contexts';
import { across, corner, down, TOUCH } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { type VelmorAppointmentNode } from '@/server/chat';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { useChatCall } from './use-chat-call';

/** The way into the call while the session runs and the patient isn't in it. */
export function OngoingSection(props: { velmorAppointment?: VelmorAppointmentNode | null }) {
  const isRunning = useContext(ChatContext).appointment.status === 'on-going';
  const isCalling = useAppSelector((state) => state.callAppointment.appointment !== null);
  const callEndTime = props.velmorAppointment?.callEndTime;
  const isInTime = useIsAhead(callEndTime) || callEndTime === undefined;
  return isRunning && !isCalling && isInTime ? <JoinCard {...props} /> : null;
}

function JoinCard({ velmorAppointment }: { velmorAppointment?: VelmorAppointmentNode | null }) {
  const { consultant, appointment } = useContext(ChatContext);
  const startChatCall = useChatCall(appointment, velmorAppointment);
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
