import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { height, useCustomInsets } from '@/foundation/sizing';
import { SignInPager } from '@/sign-in/pager/SignInPager';
import { SheetHandle } from '@/ui-kit/sheets/SheetHandle';
import { VariantView } from '@/ui-kit/view/VariantView';

/** The sign-in pages as a screen of their own, which looks like the sheet. */
export default function LoginScreen() {
  const navigation = useNavigation();
  const { top, bottom } = useCustomInsets();
  return (
    <VariantView variant="BlackBase" style={[styles.screen, { paddingTop: top + height(4) }]}>
      <View style={[styles.panel, { paddingBottom: bottom }]}>
        <SheetHandle />
        <SignInPager onClose={() => navigation.goBack()} />
      </View>
    </VariantView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  panel: { flex: 1, borderTopLeftRadius: 16, borderTopRightRadius: 16, backgroundColor: 'white' },
});
