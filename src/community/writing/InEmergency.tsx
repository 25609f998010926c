import { StyleSheet } from 'react-native';
import { corner, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { HelpLineRows } from '@/shared/HelpLineRows';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';

/** Whom to call where the community can't help. */
export const InEmergency = () => (
  <>
    <AppText look="text">{strings.communityRulesSubtitle}</AppText>
    <VariantView variant="Gray02" style={styles.lines}>
      <HelpLineRows lines={['emergencies', 'mentalHealth']} />
    </VariantView>
  </>
);

const styles = StyleSheet.create({
  lines: { alignSelf: 'stretch', gap: down.close, padding: down.close, borderRadius: corner.box },
});
