import { StackActions, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { envConfig } from '@/foundation/env-config';
import { DEEP_LINKING_SCREENS } from '@/foundation/navigation/deep-linking-screens';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { TabsLabel } from '@/foundation/navigation/tabs';
import { useAppDispatch } from '@/foundation/store';
import { setDeepLinkingScreen, useStoredUtils } from '@/foundation/store/slices/utils';
import { installedVersion } from '@/platform/device';
import { useAppSettings } from '@/server/account';
import { useGetFamilyMembers } from '@/server/family';

/** Draws nothing: takes a defective version out of use and opens the community for a link that asked for it. */
export function BottomTabsSettings() {
  const navigation = useRootNavigation();
  const { key: source } = useRoute();
  const dispatch = useAppDispatch();
  const { deepLinkingScreen } = useStoredUtils();
  const { data: settings } = useAppSettings();
  useGetFamilyMembers();

  const text = settings?.forceUpdateText;
  const isDefective = Boolean(
    settings?.forceUpdate && text && settings.defectVersions?.includes(installedVersion),
  );
  useEffect(() => {
    if (!isDefective) return;
    const update = StackActions.replace('force-update-screen', { storeUrl: envConfig.STORE_LINK, text });
    // Without a source and a target the screen in front would go, and the tabs below it would stay.
    navigation.dispatch(({ key: target }) => ({ ...update, source, target }));
  }, [isDefective, navigation, source, text]);

  useEffect(() => {
    if (isDefective || deepLinkingScreen !== DEEP_LINKING_SCREENS.all_community) return;
    navigation.navigate('home-bottom-tabs', { screen: TabsLabel.COMMUNITY });
    dispatch(setDeepLinkingScreen(''));
  }, [deepLinkingScreen, dispatch, isDefective, navigation]);

  return null;
}
