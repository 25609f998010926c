import { StyleSheet } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { HelpLineRows } from '@/shared/HelpLineRows';
import { AppText } from '@/ui-kit/text/AppText';
import { LiveView } from '@/ui-kit/view/LiveView';
import { VariantView } from '@/ui-kit/view/VariantView';
import { numbers } from '../scales/phq';

/** After an answer that told of thoughts of self-harm, whatever the total says. It needs no connection. */
export const HelpAtOnce = () => (
  <LiveView>
    <VariantView variant="Blue03" style={styles.box}>
      <AppText look="body">{strings.helpAtOnce}</AppText>
      <HelpLineRows lines={numbers} />
    </VariantView>
  </LiveView>
);

const styles = StyleSheet.create({
  box: { gap: down.close, padding: across.edge, borderRadius: corner.box },
});
