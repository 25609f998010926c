import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { calculateSharedKey } from '@/chat';
import { across, down } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { useCustomInsets } from '@/foundation/sizing';
import { type CurrentAppointment } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { chatNowIcon, chatSvg } from '@/ui-kit/icons/contact';
import { VariantView } from '@/ui-kit/view/VariantView';

/** Leads to the chat of the session, once there is somebody to write to. */
export function AppointmentDetailsFooter({ appointment }: { appointment: CurrentAppointment }) {
  const navigation = useRootNavigation();
  const { bottom } = useCustomInsets();
  const isOpening = useRef(false);
  const { _id: appointmentId, consultant } = appointment;
  const consultantId = consultant?._id;

  const openChat = async () => {
    if (!appointmentId || !consultantId || isOpening.current) return;
    isOpening.current = true;
    const sharedKey = (await calculateSharedKey(consultantId)) ?? undefined;
    isOpening.current = false;
    // The patient may have gone on, or signed out, in the meantime.
    if (navigation.isFocused())
      navigation.navigate('chat-screen', { appointmentId, consultantId, sharedKey });
  };

  return (
    <VariantView
      variant="WhiteBase"
      borderVariant="Gray03"
      style={[styles.footer, { paddingBottom: down.edge + bottom }]}
    >
      <ActionButton
        enabled={Boolean(consultantId)}
        hideSvgIcon={false}
        svgIcon={consultantId ? chatNowIcon : chatSvg}
        btnText={strings.chatNow2}
        onPress={() => void openChat()}
      />
    </VariantView>
  );
}

const styles = StyleSheet.create({
  footer: { borderTopWidth: 1, paddingTop: down.near, paddingHorizontal: across.edge },
});
