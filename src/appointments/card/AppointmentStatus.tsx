import { useMyAppointmentsContext } from '@/foundation/contexts';
import { useColors } from '@/foundation/theme';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import { Touchable } from '@/ui-kit/view/Touchable';
import { useCardStyles } from './card-styles';
import { informationIcon } from './icons';
import { type StatusOf, statusLook } from './status-look';

/** How far a session is, in a word. A tap on one with an information mark tells more. */
export function AppointmentStatus(props: StatusOf) {
  const colors = useColors();
  const look = useCardStyles();
  const { onPressFollowUp, onPressPendingApproval } = useMyAppointmentsContext();
  const { text, background, color, mark, tells } = statusLook(props);
  const pill = [look.status, background ? { backgroundColor: colors[background] } : null];
  const word = (
    <>
      {mark ? <RowIcon icon={informationIcon} size={14} color={mark} /> : null}
      <PlainText style={[look.statusText, color ? { color: colors[color] } : null]}>{text}</PlainText>
    </>
  );
  if (!tells) return <PlainView style={pill}>{word}</PlainView>;
  return (
    <Touchable onPress={tells === 'approval' ? onPressPendingApproval : onPressFollowUp} style={pill}>
      {word}
    </Touchable>
  );
}
