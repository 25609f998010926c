import { useState } from 'react';
import { useClock } from '@/foundation/clock';
import { useMyAppointmentsContext } from '@/foundation/contexts';
import { type AppointmentRecord } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { textOf } from '@/server/app-types';
import { mayBeRated } from '@/server/appointments';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import { Touchable } from '@/ui-kit/view/Touchable';
import { actionIcons, iconColor, isMain } from './action-icons';
import { type CardAction, isWholeRow, offeredActions } from './actions';
import { useCardStyles } from './card-styles';

const labels = (): Record<CardAction, string> => ({
  chat: strings.conversation,
  rate: strings.review2,
  prescription: strings.prescription,
  recommendation: strings.recommendation2,
  chooseTime: strings.continueToChooseTime,
  addToCalendar: strings.addToCalendar2,
});

/** What a patient can do about a session without opening it. */
export function ButtonsView({ appointment }: { appointment: AppointmentRecord }) {
  const look = useCardStyles();
  const [isLoading, setIsLoading] = useState(false);
  const context = useMyAppointmentsContext();
  const isRateable = useClock((now) => mayBeRated(appointment, now));
  const actions = offeredActions(appointment, isRateable);
  const { medicinePrescription, perscription, program, uniqueID = '' } = appointment;

  const openPrescription = async () => {
    if (isLoading || !medicinePrescription) return;
    setIsLoading(true);
    await context.onPressPrescription(medicinePrescription).finally(() => setIsLoading(false));
  };
  const presses: Record<CardAction, () => unknown> = {
    chat: () => context.onPressMessages(appointment),
    rate: () => context.onPressRate(appointment),
    prescription: openPrescription,
    recommendation: () =>
      context.onPressInstructions({
        text: perscription?.perscription ?? '',
        program: program ? { name: textOf(program.name), label: uniqueID } : null,
      }),
    chooseTime: () => context.onPressInsuranceAppointment(appointment),
    addToCalendar: () => context.addToCalendar(appointment),
  };

  if (!actions.length) return null;
  return (
    <>
      <PlainView style={look.line} />
      <PlainView style={look.actions}>
        {actions.map((action, index) => {
          const isBusy = action === 'prescription' && isLoading;
          const icon = actionIcons[action];
          return (
            <Touchable
              key={action}
              activeOpacity={0.7}
              aria-label={isBusy ? strings.prescription : undefined}
              aria-busy={isBusy}
              onPress={() => void presses[action]()}
              style={[
                look.action,
                isMain(action) && look.main,
                isWholeRow(index, actions.length) ? look.wholeRow : look.halfRow,
              ]}
            >
              {isBusy ? (
                <AppSpinner size={16} variant="BlackBase" />
              ) : (
                <>
                  {icon ? <RowIcon icon={icon} size={20} color={iconColor(action)} /> : null}
                  <PlainText style={[look.actionText, isMain(action) && look.mainText]}>
                    {labels()[action]}
                  </PlainText>
                  {action === 'chat' ? <Unread count={appointment.unseenPatientChatCount} /> : null}
                </>
              )}
            </Touchable>
          );
        })}
      </PlainView>
    </>
  );
}

/** How many messages of the consultant the patient hasn't seen. */
function Unread({ count = 0 }: { count?: number }) {
  const look = useCardStyles();
  if (!count) return null;
  return (
    <PlainView style={look.unread}>
      <PlainText style={look.unreadText}>{count < 10 ? count : '+9'}</PlainText>
    </PlainView>
  );
}
