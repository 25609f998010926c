import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useUserId } from '@/foundation/here';
import { lazySheet } from '@/foundation/lazy';
import { useRootNavigation, useWhenInFront } from '@/foundation/navigation/hooks';
import { isWindowOpen } from '@/foundation/navigation/open-windows';
import { useCustomInsets } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { DeleteAccountModal } from '@/patient-profile/closing';
import { getMyReferralLink, getPatientProfile } from '@/server/patient';
import { endSession } from '@/server/session';
import { verifyIdApi } from '@/sign-in';
import { MoreContext } from '@/ui-kit/rows/more-context';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { PageHeading } from '@/ui-kit/screen/PageHeading';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { NoInternetModal } from '@/ui-kit/sheets/NoInternetModal';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { useToldOffline } from '@/ui-kit/sheets/use-told-offline';
import { clipped } from '@/ui-kit/view/clipped';
import { SheetPart } from '@/ui-kit/states/SheetPart';
import { MoreSheetsContext } from './frame/context';
import { MorePager } from './frame/MorePager';

const VerifyIdModal = lazySheet(async () => {
  const { VerifyIdModal: Modal } = await import('@/sign-in/identity/VerifyIdModal');
  return { default: Modal };
});

const handleLogOut = ({ deleteAction }: { deleteAction: boolean }) =>
  void endSession({ reason: deleteAction ? 'account-deleted' : 'signed-out' });

/** Leads to all that has no tab of its own. */
export default function MoreTab() {
  const colors = useColors();
  const { top, ongoingCallHeaderHeight } = useCustomInsets();
  const userId = useUserId();
  const navigation = useRootNavigation();
  const isConnected = useAppSelector((state) => state.network.isConnected);
  const identity = useSheet();
  const deletion = useSheet();
  const [saysOffline, setSaysOffline] = useToldOffline();
  const identityRise = useSharedValue(0);

  const checkConnection = () => {
    if (isConnected) return undefined;
    setSaysOffline(true);
    return true;
  };
  useEffect(() => {
    // Guests have none, and the server refuses them.
    if (userId) void getMyReferralLink();
  }, [userId]);
  useWhenInFront(() => {
    if (!userId) return;
    void getPatientProfile((route) => {
      // The answer may come when the patient has gone on to something else.
      if (!navigation.isFocused() || isWindowOpen()) return false;
      navigation.navigate(route);
    });
  }, [userId]);

  // Below the bar of a call only a narrow strip stays blue.
  const frame = ongoingCallHeaderHeight ? { marginTop: top, paddingTop: 10 } : { paddingTop: top };
  return (
    <MoreContext value={checkConnection}>
      <MoreSheetsContext
        value={{
          openIdentityCheck: () => identity.open(),
          openDeletion: () => deletion.open(),
          handleLogOut,
        }}
      >
        <AppStatusBar barStyle="light-content" />
        <RecedingPage behind={identityRise} style={[{ backgroundColor: colors.BlueBase }, frame]}>
          <View style={[styles.page, { backgroundColor: colors.WhiteBase }]}>
            <PageHeading>{strings.menu}</PageHeading>
            <MorePager key={userId} />
          </View>
        </RecedingPage>
      </MoreSheetsContext>
      {identity.visible ? (
        <SheetPart state={identity}>
          <VerifyIdModal
            show={identity.show}
            setShow={(show) => (show ? identity.open() : identity.close())}
            verifyIdNumber={verifyIdApi}
            translateYModal={identityRise}
          />
        </SheetPart>
      ) : null}
      <DeleteAccountModal show={deletion.show} toggleShow={deletion.onClose} handleLogOut={handleLogOut} />
      <NoInternetModal show={saysOffline} isGoBack={false} onClose={() => setSaysOffline(false)} />
    </MoreContext>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, ...clipped } });
