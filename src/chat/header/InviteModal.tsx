import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useAfter } from '@/foundation/here';
import { across, down } from '@/foundation/look';
import { type AppointmentRecord, sessionStart } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { setText } from '@/platform/clipboard';
import { share } from '@/platform/share';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import dayjs from 'dayjs';
import 'dayjs/locale/ar';
import { envConfig } from '@/foundation/env-config';
import { meridiem } from '@/foundation/store/format-appointment';
import { convertArNumbersToEn } from '@/foundation/text';

const TOLD_FOR = 2000;

/** Invites another person to a session. */
export function InviteModal({ state, appointment }: { state: SheetState; appointment: AppointmentRecord }) {
  return (
    <Sheet state={state} title={strings.invitePerson}>
      <Invitation appointment={appointment} onClose={state.onClose} />
    </Sheet>
  );
}

function Invitation({ appointment, onClose }: { appointment: AppointmentRecord; onClose: () => void }) {
  const { when, link, asText } = invitation(appointment);
  const [isCopied, setIsCopied] = useState(false);
  useAfter(isCopied ? TOLD_FOR : undefined, () => setIsCopied(false));

  const copy = async () => {
    if (!isCopied) setIsCopied(await setText(asText(4, 4)));
  };
  const give = async () => {
    try {
      const { shared, copied } = await share({ title: strings.invitePerson, text: asText(8, 7) });
      if (shared) onClose();
      else setIsCopied(copied);
    } catch {
      // The text stands above and can be copied by hand.
    }
  };
  return (
    <View {...hiddenFromRecordings}>
      <View style={styles.text}>
        {when ? (
          <AppText look="body" textAlign="center">
            {when}
          </AppText>
        ) : null}
        <View>
          <AppText look="body" textAlign="center">
            {strings.invitePersonMessage2part2}
          </AppText>
          <AppText selectable look="body" variant="BlueBase" textAlign="center">
            {link}
          </AppText>
        </View>
      </View>
      <Row style={styles.buttons}>
        <ActionButton
          btnText={isCopied ? strings.copiedSuccess : strings.copy}
          onPress={() => void copy()}
          btnStyle={styles.button}
        />
        <ActionButton
          kind="secondary"
          btnText={strings.share}
          onPress={() => void give()}
          btnStyle={styles.button}
        />
      </Row>
    </View>
  );
}

/** What an invited person needs to know: when the session is, and the link to it. */
function invitation(appointment: AppointmentRecord) {
  const language = strings.getLanguage();
  const start = dayjs(sessionStart(appointment) ?? null);
  const labels = start.isValid() && {
    date: convertArNumbersToEn(start.locale(language).format('dddd DD MMMM YYYY')),
    time: `${start.format('HH:mm')} ${meridiem(start, language === 'ar')}`,
  };
  const comma = language === 'ar' ? '،' : ',';
  const link = envConfig.CALL_PATH + appointment._id;
  const lead = strings.invitePersonMessage2part1;
  const when = (beforeComma: string) =>
    labels ? `${lead} ${labels.date}${beforeComma}${comma} ${strings.AT} ${labels.time}` : '';
  return {
    when: when(''),
    link,
    /** As one message, its second and third line indented by so many blanks. */
    asText: (second: number, third: number) =>
      [when(' '), ' '.repeat(second) + strings.invitePersonMessage2part2, ' '.repeat(third) + link]
        .filter(Boolean)
        .join('\n'),
  };
}

const styles = StyleSheet.create({
  text: { gap: down.apart, paddingVertical: down.edge },
  buttons: { gap: across.edge, paddingVertical: down.edge },
  button: { flex: 1 },
});
