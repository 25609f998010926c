import { useTakesLong } from '@/foundation/here';
import { down } from '@/foundation/look';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { AppText } from '@/ui-kit/text/AppText';
import { LiveView } from '@/ui-kit/view/LiveView';

/** Milliseconds after which the patient begins to wonder whether the payment still goes on. */
const LONG = 8000;

interface PaymentNewsProps {
  isRunning: boolean;
  /** The payment was made or its page closed, and the bank hasn't answered yet. */
  isBankAsked: boolean;
  /** The total has changed since the patient pressed. */
  isTotalNew?: boolean;
}

/** Stands above the pay button while the patient has to wait, or to press again. */
export function PaymentNews({ isRunning, isBankAsked, isTotalNew }: PaymentNewsProps) {
  const takesLong = useTakesLong(LONG, isRunning);
  const textOf = () => {
    if (takesLong) return strings.takesLong;
    if (isBankAsked) return strings.askingBank;
    return isTotalNew && !isRunning ? strings.totalChanged : '';
  };
  const text = textOf();
  const sessionCard = useOngoingAppointmentHeight();
  // The card of a running session floats above the button, and would cover the text.
  const marginBottom = sessionCard ? sessionCard + down.far + down.close : down.close;
  return (
    <LiveView aria-live="polite">
      {text ? (
        <AppText look="text" textAlign="center" style={{ marginBottom }}>
          {text}
        </AppText>
      ) : null}
    </LiveView>
  );
}
