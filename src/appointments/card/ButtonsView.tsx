import { type ReactNode, useState } from 'react';
import { useClock } from '@/foundation/clock';
import { type AppointmentRecord } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { textOf } from '@/server/app-types';
import { mayBeRated } from '@/server/appointments';
import { useIsUnder18 } from '@/shared/own-identity';
import { openSessionChat } from '@/shared/sessions/open';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import { Touchable } from '@/ui-kit/view/Touchable';
import { type CardAction, isWholeRow, offeredActions } from './card-actions';
import { isListInFront, useMyAppointmentsContext } from './card-context';
import { calendarIcon, chatIconSVG, prescriptionIcon, recommendationIcon, starIcon } from './icons';
import { useSessionCardStyles } from './session-card-styles';

const labels = (): Record<CardAction, string> => ({
  chat: strings.conversation,
  rate: strings.review2,
  prescription: strings.prescription,
  recommendation: strings.recommendation2,
  chooseTime: strings.continueToChooseTime,
  addToCalendar: strings.addToCalendar2,
});

export const actionIcons: Partial<Record<CardAction, string>> = {
  chat: chatIconSVG,
  rate: starIcon,
  prescription: prescriptionIcon,
  recommendation: recommendationIcon,
  addToCalendar: calendarIcon,
};

/** The next step of a session stands out. */
const isMain = (action: CardAction) => action === 'chooseTime' || action === 'addToCalendar';

export const iconColor = (action: CardAction) => (isMain(action) ? 'WhiteBase' : 'BlackBase');

/** What a patient can do about a session without opening it. */
export function ButtonsView({ appointment }: { appointment: AppointmentRecord }) {
  const look = useSessionCardStyles();
  const list = useMyAppointmentsContext();
  const isRateable = useClock((now) => mayBeRated(appointment, now));
  const actions = offeredActions(appointment, isRateable);
  const { medicinePrescription, perscription, program, uniqueID = '' } = appointment;

  const presses: Record<Exclude<CardAction, 'prescription'>, () => unknown> = {
    chat: () => isListInFront() && openSessionChat(appointment),
    rate: () => list.current?.onPressRate(appointment),
    recommendation: () =>
      list.current?.onPressInstructions({
        text: perscription?.perscription ?? '',
        program: program ? { name: textOf(program.name), label: uniqueID } : null,
      }),
    chooseTime: () => list.current?.onPressInsuranceAppointment(appointment),
    addToCalendar: () => list.current?.addToCalendar(appointment),
  };

  if (!actions.length) return null;
  return (
    <>
      <PlainView style={look.line} />
      <PlainView style={look.actions}>
        {actions.map((action, index) => {
          const isWhole = isWholeRow(index, actions.length);
          return action === 'prescription' ? (
            <Prescription key={action} isWhole={isWhole} prescriptionId={medicinePrescription ?? ''} />
          ) : (
            <Action key={action} action={action} isWhole={isWhole} onPress={presses[action]}>
              {action === 'chat' ? <Unread count={appointment.unseenPatientChatCount} /> : null}
            </Action>
          );
        })}
      </PlainView>
    </>
  );
}

interface ActionProps {
  action: CardAction;
  /** Has a row of the card to itself. */
  isWhole: boolean;
  isBusy?: boolean;
  onPress: () => unknown;
  children?: ReactNode;
}

function Action({ action, isWhole, isBusy = false, onPress, children }: ActionProps) {
  const look = useSessionCardStyles();
  const icon = actionIcons[action];
  return (
    <Touchable
      activeOpacity={0.7}
      aria-label={isBusy ? labels()[action] : undefined}
      aria-busy={isBusy}
      onPress={() => void onPress()}
      style={[look.action, isMain(action) && look.main, isWhole ? look.wholeRow : look.halfRow]}
    >
      {isBusy ? (
        <AppSpinner size={16} variant="BlackBase" />
      ) : (
        <>
          {icon ? <RowIcon icon={icon} size={20} color={iconColor(action)} /> : null}
          <PlainText style={[look.actionText, isMain(action) && look.mainText]}>{labels()[action]}</PlainText>
          {children}
        </>
      )}
    </Touchable>
  );
}

/** Waits for the document, and for the patient's age, which decides whether it opens. */
function Prescription({ prescriptionId, isWhole }: { prescriptionId: string; isWhole: boolean }) {
  const list = useMyAppointmentsContext();
  const isAgeUnknown = useIsUnder18() === undefined;
  const [isLoading, setIsLoading] = useState(false);
  const isBusy = isLoading || isAgeUnknown;
  const open = async () => {
    if (isBusy) return;
    setIsLoading(true);
    await list.current?.onPressPrescription(prescriptionId).finally(() => setIsLoading(false));
  };
  return <Action action="prescription" isWhole={isWhole} isBusy={isBusy} onPress={open} />;
}

/** How many messages of the consultant the patient hasn't seen. */
function Unread({ count = 0 }: { count?: number }) {
  const look = useSessionCardStyles();
  if (!count) return null;
  return (
    <PlainView style={look.unread}>
      <PlainText style={look.unreadText}>{count < 10 ? count : '+9'}</PlainText>
    </PlainView>
  );
}
