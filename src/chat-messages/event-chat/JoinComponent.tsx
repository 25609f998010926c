import { StyleSheet, View } from 'react-native';
import { isHeldElsewhere } from '@/calls/held-call';
import { useEventChatContext } from '@/foundation/contexts';
import { useLang, useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { height, width } from '@/foundation/sizing';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { pictureAddress } from '@/server/consultants';
import { type EventHost } from '@/server/events';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { useMicrophone } from '../voice/use-microphone';
import { LeaveCallSheet } from './LeaveCallSheet';

/** The way into the group's live meeting while it runs. */
export function JoinComponent() {
  const { status, isFired } = useEventChatContext();
  return status === 'STARTED' && !isFired ? <JoinCard /> : null;
}

function JoinCard() {
  const { eventId, eventQuery, status } = useEventChatContext();
  const event = eventQuery.data?.event;
  const hosts = event?.consultants ?? [];
  const navigation = useRootNavigation();
  const askForMicrophone = useMicrophone();
  const leaving = useSheet();
  const isArabic = useLang() === 'ar';

  const join = async () => {
    if (!(await askForMicrophone())) return;
    // The patient may have left the chat with the device's question open.
    if (!navigation.isFocused()) return;
    // One call at a time: the meeting would cut the other one, or its own sound.
    if (isHeldElsewhere(store.getState(), eventId)) return leaving.open();
    const meeting = {
      eventId,
      callType: 'audio',
      initialStatus: status,
      eventName: localText(event?.titleV2),
    };
    // Its screen may lie below the chat already.
    navigation.navigate('event-meeting', meeting, { pop: true });
  };
  return (
    <>
      <Touchable activeOpacity={0.8} onPress={() => void join()} style={styles.place}>
        <Row variant="GreenBase" alignItems="center" style={styles.card}>
          <Hosts hosts={hosts} />
          <View style={styles.texts}>
            <AppText look="text" strong variant="white" numberOfLines={1}>
              {hosts.map(({ nameV2, name }) => localText(nameV2) || name).join(isArabic ? '، ' : ', ')}
            </AppText>
            <AppText look="note" variant="white">
              {strings.ongoingCall}
            </AppText>
          </View>
          <VariantView variant="WhiteBase" style={styles.button}>
            <AppText look="note" strong variant="GreenBase" textAlign="center">
              {strings.joinNow}
            </AppText>
          </VariantView>
        </Row>
      </Touchable>
      <LeaveCallSheet state={leaving} />
    </>
  );
}

function Hosts({ hosts }: { hosts: EventHost[] }) {
  const rtl = useRtl();
  const side = width(hosts.length === 1 ? 40 : 30);
  return (
    <Row>
      {hosts.map(({ _id, profile_image, profile_image_hash }, place) => (
        <ImageWithBlurhash
          key={_id}
          imageUri={pictureAddress(profile_image) || undefined}
          blurhash={profile_image_hash}
          imageStyle={{
            width: side,
            height: side,
            borderRadius: side / 2,
            [rtl ? 'marginRight' : 'marginLeft']: -width(10) * place,
          }}
        />
      ))}
    </Row>
  );
}

const styles = StyleSheet.create({
  place: { marginHorizontal: across.edge, marginVertical: down.close },
  card: { gap: across.near, padding: across.edge, borderRadius: 12 },
  texts: { flex: 1, gap: down.tight },
  button: {
    minWidth: width(88),
    minHeight: height(32),
    justifyContent: 'center',
    paddingHorizontal: across.close,
    borderRadius: corner.field,
  },
});
