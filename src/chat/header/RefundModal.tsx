import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { type AppointmentRecord } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { errorText } from '@/server/failures';
import { locked, useLocked } from '@/server/payments/lock';
import { useRequestRefund } from '@/server/support';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { errorIcon } from '@/ui-kit/sheets/error-icon';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { SuccessLottie } from '@/ui-kit/states/SuccessLottie';
import { AppText } from '@/ui-kit/text/AppText';

/** Asks for the money of a session back, as its guarantee allows. */
export function RefundModal({ state, appointment }: { state: SheetState; appointment: AppointmentRecord }) {
  return (
    <Sheet state={state} title={strings.refundAmount}>
      <Content appointment={appointment} onClose={state.onClose} />
    </Sheet>
  );
}

function Content({ appointment, onClose }: { appointment: AppointmentRecord; onClose: () => void }) {
  const { _id: appointmentId } = appointment;
  const request = useRequestRefund();
  // A sheet that is opened again while the request still runs must not send a second one.
  const lock = `refund/${appointmentId}`;
  const isSending = useLocked(lock);
  const isDone = Boolean(appointment.isRefunded) || request.isSuccess;
  const hasFailed = request.isError && !isSending && !isDone;

  const send = () => void locked(lock, () => request.mutateAsync({ appointmentId }).catch(() => undefined));
  return (
    <View {...hiddenFromRecordings}>
      <View aria-live="polite" style={styles.message}>
        {isDone ? <SuccessLottie size={height(150)} /> : null}
        {hasFailed ? <AppIcon icon={errorIcon} size={32} /> : null}
        <AppText look={hasFailed ? 'body' : 'text'} textAlign="center">
          {isDone
            ? strings.refundSuccessMessage
            : hasFailed
              ? errorText(request.error)
              : strings.refundMessage3}
        </AppText>
      </View>
      <ActionButton
        btnText={isDone ? strings.ok : hasFailed ? strings.tryAgain : strings.confirm}
        isLoading={isSending}
        onPress={isDone ? onClose : send}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  message: { alignItems: 'center', gap: down.near, paddingVertical: down.apart },
});
