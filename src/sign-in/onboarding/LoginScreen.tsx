import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { useUserId } from '@/foundation/here';
import { corner } from '@/foundation/look';
import { height, useCustomInsets } from '@/foundation/sizing';
import { SignInPager } from '@/sign-in/pager/SignInPager';
import { SheetHandle } from '@/ui-kit/sheets/SheetHandle';
import { VariantView } from '@/ui-kit/view/VariantView';

/** The sign-in pages as a screen of their own, which looks like the sheet. */
export default function LoginScreen() {
  const navigation = useNavigation();
  const { top, bottom } = useCustomInsets();
  const leave = useEffectEvent(() => navigation.goBack());

  // When a guest becomes a patient, the app behind this screen stays, so the screen has to close itself.
  const userId = useUserId();
  useEffect(() => {
    if (userId) leave();
  }, [userId]);

  return (
    <VariantView variant="BlackBase" style={[styles.screen, { paddingTop: top + height(4) }]}>
      <VariantView variant="WhiteBase" style={[styles.panel, { paddingBottom: bottom }]}>
        <SheetHandle />
        <SignInPager onClose={() => navigation.goBack()} />
      </VariantView>
    </VariantView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  panel: { flex: 1, borderTopLeftRadius: corner.sheet, borderTopRightRadius: corner.sheet },
});
