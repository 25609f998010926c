import { useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { AppText } from '@/ui-kit/text/AppText';
import { sprout } from './sprout';

/** A route's name as people write it: "main-clinic" and "walletPage" become "Main clinic" and "Wallet page". */
function readable(name: string) {
  const words = name
    .replace(/([a-z])([A-Z])/g, '$1 $2')
    .replace(/[-_]+/g, ' ')
    .toLowerCase();
  return words.charAt(0).toUpperCase() + words.slice(1);
}

/** Holds the place of a screen that isn't built yet. */
export function LaterScreen() {
  const { name } = useRoute();
  const known: unknown = strings[name as keyof typeof strings];
  return (
    <AppScreenContainer>
      <AppHeader hideBorder title={typeof known === 'string' ? known : readable(name)} />
      <View style={styles.column}>
        <SvgMarkup xml={sprout} width={width(160)} height={width(160)} />
        <AppText size={20} weight="500" textAlign="center">
          {strings.comingSoon}
        </AppText>
        <AppText size={15} variant="GrayBase" textAlign="center" style={styles.line}>
          {strings.comingSoonDesc}
        </AppText>
      </View>
    </AppScreenContainer>
  );
}

const styles = StyleSheet.create({
  column: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: height(12),
    paddingHorizontal: width(40),
    paddingBottom: height(64),
  },
  line: { lineHeight: 24 },
});
