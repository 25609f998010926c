import { StyleSheet, View } from 'react-native';
import { corner } from '@/foundation/look';
import { height, useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { WalletDetailsHeader } from '@/ui-kit/header/WalletDetailsHeader';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { VariantView } from '@/ui-kit/view/VariantView';
import { MyFavouriteNavigator } from './MyFavouriteNavigator';

/** What the patient wants to find again, on a white sheet below a large title. */
export default function MyFavouriteScreen() {
  const { top, ongoingCallHeaderHeight } = useCustomInsets();
  usePageTitle(strings.myFavourite);
  // The bar of a call lies on the dark ground above the page.
  const room = ongoingCallHeaderHeight > 0 ? { marginTop: top } : { paddingTop: top };
  return (
    <VariantView variant="BlackBase" style={styles.screen}>
      <AppStatusBar barStyle="light-content" translucent />
      <VariantView variant="BlueBase" style={[styles.page, room]}>
        <WalletDetailsHeader headerTitle={strings.myFavourite} />
        <View style={styles.gap} />
        <VariantView variant="WhiteSurface" style={styles.sheet}>
          <MyFavouriteNavigator />
        </VariantView>
      </VariantView>
    </VariantView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { flex: 1, overflow: 'hidden' },
  gap: { height: height(20) },
  sheet: {
    flex: 1,
    borderTopLeftRadius: corner.sheet,
    borderTopRightRadius: corner.sheet,
    overflow: 'hidden',
  },
});
