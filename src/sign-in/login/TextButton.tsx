import { StyleSheet } from 'react-native';
import { down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';

/** A quiet alternative beside the main button. */
export function TextButton({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <Touchable activeOpacity={0.6} onPress={onPress} style={styles.button}>
      <AppText look="text" strong variant="BlueBase" textAlign="center">
        {label}
      </AppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { minHeight: height(44), marginTop: down.tight, justifyContent: 'center' },
});
