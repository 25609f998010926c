import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { useReplaceThis, useRouteParams } from '@/foundation/navigation/hooks';
import { serverNow } from '@/foundation/server-time';
import { phoneWidth } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { type CancelReasonRecord, offeredReasons, useCancelAppointment } from '@/server/appointments';
import { errorText } from '@/server/failures';
import { failureTeller } from '@/shared/tell-failure';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { RadioRow } from '@/ui-kit/inputs/RadioRow';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { emptyIcon } from '@/ui-kit/lists/note-icons';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';

/** Why a session is cancelled, and what comes back for it. */
export default function ChatCancelAppointment() {
  const { appointmentID } = useRouteParams<'ChatCancelAppointmentScreen'>();
  return <Reasons key={appointmentID} />;
}

function Reasons() {
  const { cancelReasons, appointmentStartsAt, appointmentID } =
    useRouteParams<'ChatCancelAppointmentScreen'>();
  const replaceThis = useReplaceThis();
  const { RedBase, Red02 } = useColors();
  const [offered] = useState(() => offeredReasons(cancelReasons ?? [], appointmentStartsAt, serverNow()));
  const [chosen, setChosen] = useState(offered[0]);
  const cancellation = useCancelAppointment();
  const problem = useSheet<string>();

  const cancel = () => {
    if (!chosen) return problem.open(strings.errorSelectCacnelReasonFirst);
    const { _id: cancelReason, refundPercent } = chosen;
    cancellation.mutate(
      { appointmentId: appointmentID, cancelReason },
      {
        onSuccess: () =>
          replaceThis('done-successfully', {
            message: strings.Cancel_session_successfully,
            messageDesc: strings.Cancel_session_successfully_desc(refundPercent),
          }),
        onError: failureTeller(strings.sessionNotCancelled, problem.open, failureText),
      },
    );
  };

  return (
    <AppScreenContainer>
      <AppHeader title={strings.cancelSession} />
      <ScrollView contentContainerStyle={styles.list}>
        {offered.length ? (
          // Locked while it is sent: the patient goes on seeing what was sent.
          <View
            accessibilityRole="radiogroup"
            aria-label={strings.cancelSession}
            aria-disabled={cancellation.isLoading}
            style={cancellation.isLoading && styles.locked}
          >
            {offered.map((reason) => (
              <RadioRow
                key={reason._id}
                marksFirst
                label={reason.text}
                explanation={refundLine(reason)}
                isChosen={reason === chosen}
                onPress={() => {
                  if (!cancellation.isLoading) setChosen(reason);
                }}
              />
            ))}
          </View>
        ) : (
          <ListNote icon={emptyIcon} title={strings.cannotCancelNow} hint={strings.cannotCancelNowHint} />
        )}
      </ScrollView>
      {offered.length ? (
        <View style={styles.foot}>
          <ActionButton
            btnText={strings.cancelSession}
            isLoading={cancellation.isLoading}
            onPress={cancel}
            textColor={RedBase}
            backgroundColor={Red02}
            loadingBackgroundColor={Red02}
            loadingBtnColor={RedBase}
          />
        </View>
      ) : null}
      <ErrorWindow state={problem} />
    </AppScreenContainer>
  );
}

function failureText(failure: unknown) {
  const told = errorText(failure);
  return told === strings.someThingWentWrong ? strings.cancelSessionFailed : told;
}

const refundLine = ({ refundPercent }: CancelReasonRecord) =>
  strings.getLanguage() === 'ar'
    ? `${strings.WillBeReturnedToYourWallet1} ${refundPercent}% ${strings.WillBeReturnedToYourWallet2}`
    : `${refundPercent}% ${strings.WillBeReturnedToYourWallet1}`;

const styles = StyleSheet.create({
  list: { ...phoneWidth, flexGrow: 1, padding: across.edge },
  locked: { opacity: 0.5 },
  foot: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.near },
});
