import { View } from 'react-native';
import { useLang } from '@/foundation/language';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { openLink } from '@/platform/links';
import { AppButton } from '@/ui-kit/button/AppButton';
import { AppText } from '@/ui-kit/text/AppText';
import { NewVersionDetectedLottie } from './NewVersionDetectedLottie';

/** Stands in place of the tabs: an installed version that the server calls defective offers nothing but its update. */
export default function ForceUpdateScreen() {
  const { storeUrl, text } = useRouteParams<'force-update-screen'>();
  const language = useLang();
  const colors = useColors();
  return (
    <View style={{ flex: 1, justifyContent: 'center', backgroundColor: '#FFFFFF' }}>
      <NewVersionDetectedLottie />
      <AppText size={22} style={{ textAlign: 'center', marginHorizontal: width(16), marginTop: height(24) }}>
        {text?.[language]}
      </AppText>
      <AppButton
        enabled
        btnText={strings.updateNow}
        textColor={colors.WhiteBase}
        backgroundColor={colors.BlueBase}
        btnStyle={{ height: height(56), marginHorizontal: width(16), marginTop: height(32), borderRadius: 8 }}
        onPress={() => storeUrl && openLink(storeUrl)}
      />
    </View>
  );
}
