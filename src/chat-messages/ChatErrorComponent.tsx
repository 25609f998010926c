import { StyleSheet, View } from 'react-native';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { AppErrorModal } from '@/ui-kit/sheets/AppErrorModal';

/** Stands in for a chat or for details that have lost their appointment. */
export function ChatErrorComponent() {
  const navigation = useRootNavigation();
  return (
    <View style={styles.screen}>
      <AppErrorModal
        show
        message={strings.someThingWentWrong}
        buttonTitle={strings.backToHomePage}
        onClose={() => navigation.popToTop()}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
