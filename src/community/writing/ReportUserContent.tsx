import { StyleSheet, View } from 'react-native';
import { presentSupport } from '@/foundation/support-messenger';
import { down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { sendFullStorySessionUrlToIntercom } from '@/server/session';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { reportPerson } from '@/ui-kit/icons/community';
import { AppText } from '@/ui-kit/text/AppText';
import { InEmergency } from './InEmergency';

/**
 * In place of the pages, for a member who has been reported: they may read, and ask the team about it. Whoever came to
 * write may need somebody now.
 */
export function ReportUserContent() {
  const askTeam = () => {
    void presentSupport('messages');
    sendFullStorySessionUrlToIntercom();
  };
  return (
    <View style={styles.notice}>
      <AppIcon icon={reportPerson} size={72} />
      <AppText look="subject" textAlign="center">
        {strings.report_person_title}
      </AppText>
      <AppText look="text" variant="Black02" textAlign="center">
        {strings.report_person_details}
      </AppText>
      <InEmergency />
      <ActionButton btnText={strings.customerSupport} onPress={askTeam} btnStyle={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: down.edge, paddingVertical: down.apart },
  button: { alignSelf: 'stretch', marginTop: down.close },
});
