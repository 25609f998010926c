import { useEffect } from 'react';
import { View } from 'react-native';
import { useLang } from '@/foundation/language';
import { across, down } from '@/foundation/look';
import { hasJustOpened, holdNavigationBack } from '@/foundation/navigation';
import { useRootNavigation, useRouteParams } from '@/foundation/navigation/hooks';
import { phoneWidth } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { withdrawAlerts } from '@/platform/alert';
import { openLink } from '@/platform/links';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppText } from '@/ui-kit/text/AppText';
import { NewVersionDetectedLottie } from './NewVersionDetectedLottie';

/** A push or a link that starts the app, or wakes it, can be this much quicker than the server's word on the version. */
const QUICKER_BY = 30_000;

/** Keeps this screen in front. What the patient was in the middle of, such as a session, may still come to its end. */
function useStaysInFront() {
  const navigation = useRootNavigation();
  useEffect(() => {
    withdrawAlerts();
    if (!navigation.isFocused() && hasJustOpened(QUICKER_BY)) navigation.popToTop();
    return holdNavigationBack();
  }, [navigation]);
}

/** Stands in place of the tabs: an installed version that the server calls defective offers nothing but its update. */
export default function ForceUpdateScreen() {
  const { storeUrl, text } = useRouteParams<'force-update-screen'>();
  const language = useLang();
  useStaysInFront();
  return (
    <View style={{ flex: 1, justifyContent: 'center', backgroundColor: '#FFFFFF' }}>
      <NewVersionDetectedLottie />
      <AppText
        size={22}
        style={{ textAlign: 'center', marginHorizontal: across.edge, marginTop: down.apart }}
      >
        {text?.[language]}
      </AppText>
      <View style={[phoneWidth, { paddingHorizontal: across.edge, marginTop: down.far }]}>
        <ActionButton btnText={strings.updateNow} onPress={() => storeUrl && openLink(storeUrl)} />
      </View>
    </View>
  );
}
