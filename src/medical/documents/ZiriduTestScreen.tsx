/*
 * Takes an order, a test or both from the route and shows the result below a header. Header and
 * document both get their title from `resultTitle`, so they agree.
 */
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { resultTitle, ZiriduTestPage } from './ZiriduTestPage';

/** The result of a laboratory order or of one test as a screen. */
export default function ZiriduTestScreen() {
  const { ziriduOrder, ziriduTest } = useRouteParams<'ZiriduTestScreen'>();
  // The hidden area includes the header, because its title can be the name of the test.
  return (
    <AppScreenContainer bottomInsets={0}>
      <View {...hiddenFromRecordings} style={styles.screen}>
        <AppHeader title={resultTitle(ziriduTest)} />
        <ZiriduTestPage ziriduOrder={ziriduOrder} ziriduTest={ziriduTest} />
      </View>
    </AppScreenContainer>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
