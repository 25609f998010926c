import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { canCall } from '@/calls/can-call';
import { isHeldElsewhere, leaveHeldCall } from '@/calls/held-call';
import { useEventChatContext } from '@/chat-messages/event-chat/event-chat-context';
import { useLang, useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { height, width } from '@/foundation/sizing';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { askForHeadset } from '@/platform/call-engine';
import { localText } from '@/server/app-types';
import { pictureAddress } from '@/server/consultants';
import { type EventHost } from '@/server/events';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { warningIconSvg } from '@/ui-kit/icons/marks';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { useMicrophone } from '../voice/use-microphone';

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
    if (!canCall()) return;
    if (!(await askForMicrophone())) return;
    // Asked for later, the meeting would begin on the loudspeaker, although the patient wears a wireless headset.
    await askForHeadset().catch(() => {});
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
            <AppText look="text" strong numberOfLines={1}>
              {hosts.map(({ nameV2, name }) => localText(nameV2) || name).join(isArabic ? '، ' : ', ')}
            </AppText>
            <AppText look="note">{strings.ongoingCall}</AppText>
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

type Attempt = 'none' | 'running' | 'failed';

/** Asks before another call or meeting ends. The patient joins this one with the next tap. */
function LeaveCallSheet({ state }: { state: ReturnType<typeof useSheet> }) {
  const [attempt, setAttempt] = useState<Attempt>('none');
  const leave = async () => {
    if (attempt === 'running') return;
    setAttempt('running');
    try {
      await leaveHeldCall();
      setAttempt('none');
      state.close();
    } catch {
      setAttempt('failed');
    }
  };
  const onCloseAnimationFinished = () => {
    setAttempt('none');
    state.onCloseAnimationFinished();
  };
  return (
    <Sheet
      state={{ ...state, onCloseAnimationFinished }}
      title={strings.joinCallWarning}
      hidesTitle
      action={
        <Row style={styles.buttons}>
          <ActionButton
            kind="secondary"
            btnText={strings.later}
            btnStyle={styles.leaveCallSheetButton}
            onPress={() => state.close()}
          />
          <ActionButton
            kind="destructive"
            btnText={strings.leftCall}
            btnStyle={styles.leaveCallSheetButton}
            isLoading={attempt === 'running'}
            onPress={() => void leave()}
          />
        </Row>
      }
    >
      <View style={styles.contents}>
        <AppIcon icon={warningIconSvg} size={66} />
        <AppText accessibilityRole="header" look="subject" textAlign="center">
          {strings.joinCallWarning}
        </AppText>
        {attempt === 'failed' ? (
          <AppText look="text" variant="RedBase" textAlign="center" role="alert">
            {strings.someThingWentWrong}
          </AppText>
        ) : null}
      </View>
    </Sheet>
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
  contents: { alignItems: 'center', gap: down.edge, paddingBottom: down.edge },
  buttons: { gap: across.edge },
  leaveCallSheetButton: { flex: 1 },
});
