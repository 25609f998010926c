import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { type AppointmentRecord, sessionStart } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { type HelpLine } from '@/shared/help-lines';
import { HelpLineRows } from '@/shared/HelpLineRows';
import { useIsAhead } from '@/shared/use-is-ahead';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';
import { noteCalledOff, wordsOfCalledOff } from './called-off';

/** Somebody who wanted to talk at once may be thinking of suicide. */
const whomToCall: HelpLine[] = ['emergencies', 'healthMinistry', 'mentalHealth'];

export const HelpInstead = () => (
  <VariantView variant="Blue03" style={styles.help}>
    <AppText look="text">{strings.helpInstead}</AppText>
    <HelpLineRows lines={whomToCall} />
  </VariantView>
);

const DAY = 86_400_000;

interface CalledOffProps {
  session: AppointmentRecord;
  /** Leads to customer service. */
  onHelp: () => void;
}

/** Tells that a session doesn't take place, what becomes of the money, and who helps now. */
export function CalledOff({ session, onHelp }: CalledOffProps) {
  const { _id: appointmentId } = session;
  const { title, reason, money } = wordsOfCalledOff(session);
  // Weeks later nobody waits for it any more. An instant session that no specialist took has no start.
  const wasAwaited = useIsAhead((sessionStart(session) ?? 0) + DAY) || !session.consultant;
  useEffect(() => noteCalledOff(appointmentId), [appointmentId]);
  return (
    <View style={styles.texts}>
      <AppText role="alert" look="subject">
        {title}
      </AppText>
      {reason ? <AppText look="text">{reason}</AppText> : null}
      <AppText look="text">{money}</AppText>
      <ActionButton kind="secondary" btnText={strings.communicateCustomerServiceTitle} onPress={onHelp} />
      {wasAwaited ? <HelpInstead /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  texts: { gap: down.near },
  help: { gap: down.close, padding: across.edge, borderRadius: corner.box },
});
