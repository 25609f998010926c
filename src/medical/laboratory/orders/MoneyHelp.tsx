import { StyleSheet, View } from 'react-native';
import { down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppText } from '@/ui-kit/text/AppText';

/** Who knows what becomes of the money for a cancelled order, which the app doesn't. */
export const MoneyHelp = ({ onHelp }: { onHelp: () => void }) => (
  <View style={styles.help}>
    <AppText look="text">{strings.moneyAfterCancelledOrder}</AppText>
    <ActionButton kind="secondary" btnText={strings.communicateCustomerServiceTitle} onPress={onHelp} />
  </View>
);

const styles = StyleSheet.create({ help: { gap: down.near } });
