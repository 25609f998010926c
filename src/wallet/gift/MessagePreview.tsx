import { StyleSheet, View } from 'react-native';
import { down } from '@/foundation/look';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { AppText } from '@/ui-kit/text/AppText';

/** What the friend will read. */
export function MessagePreview({ amount, hideName }: { amount: string; hideName: boolean }) {
  const name = useAppSelector(({ auth }) => auth.user?.user?.name);
  const sender = (
    <AppText key="name" look="text" strong variant="BlueBase">
      {`"${name}" `}
    </AppText>
  );
  return (
    <View style={styles.preview}>
      <AppText look="text" strong>
        {strings.previewMessage}
      </AppText>
      <AppText look="text" variant="GrayBase">
        {strings.formatString(strings.previewMessage1, { amount: amount || '…' })}
        {name && !hideName ? strings.formatString(strings.previewMessage2, { name: sender }) : null}
        {strings.previewMessage3}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({ preview: { gap: down.tight } });
