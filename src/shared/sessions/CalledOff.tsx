import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppActive } from '@/foundation/app-active';
import { across, corner, down } from '@/foundation/look';
import { useIsInFront, useWhenInFront } from '@/foundation/navigation/hooks';
import { type AppointmentRecord, sessionStart } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { type HelpLine } from '@/shared/help-lines';
import { HelpLineRows } from '@/shared/HelpLineRows';
import { useIsAhead } from '@/shared/use-is-ahead';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppText, type AppTextProps } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';
import { stopAwaiting, wordsOfOff } from './awaited';

/** Somebody who wanted to talk at once may be thinking of suicide. */
const whomToCall: HelpLine[] = ['emergencies', 'healthMinistry', 'mentalHealth'];

export const HelpInstead = () => (
  <VariantView variant="Blue03" style={styles.help}>
    <AppText look="text">{strings.helpInstead}</AppText>
    <HelpLineRows lines={whomToCall} />
  </VariantView>
);

/** Said aloud once the patient is there: nobody hears what a locked phone, a hidden tab or a covered screen says. */
export function OffTitle(props: Pick<AppTextProps, 'look' | 'strong' | 'children'>) {
  const isInFront = useIsInFront();
  const isThere = useAppActive() && isInFront;
  const [isHeard, setIsHeard] = useState(isThere);
  if (isThere && !isHeard) setIsHeard(true);
  return <AppText key={String(isHeard)} role={isHeard ? 'alert' : undefined} {...props} />;
}

const DAY = 86_400_000;

interface CalledOffProps {
  session: AppointmentRecord;
  /** Leads to customer service. */
  onHelp: () => void;
}

/** Tells that a session doesn't take place, what becomes of the money, and who helps now. */
export function CalledOff({ session, onHelp }: CalledOffProps) {
  const { _id: appointmentId } = session;
  const { title, reason, money } = wordsOfOff(session);
  // Weeks later nobody waits for it any more. An instant session that no specialist took has no start.
  const wasAwaited = useIsAhead((sessionStart(session) ?? 0) + DAY) || !session.consultant;
  const isActive = useAppActive();
  // Drawn behind another screen or in a locked phone, nobody has read it, and the next start has to tell it again.
  useWhenInFront(() => {
    if (isActive) stopAwaiting(appointmentId);
  }, [isActive, appointmentId]);
  return (
    <View style={styles.texts}>
      <OffTitle look="subject">{title}</OffTitle>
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
