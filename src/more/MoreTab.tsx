import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { buildEnvironment } from '@/foundation/env-config';
import { MoreContext } from '@/foundation/contexts';
import { useRootNavigation, useWhenInFront } from '@/foundation/navigation/hooks';
import { across, corner, down, tall } from '@/foundation/look';
import { phoneWidth, useCustomInsets } from '@/foundation/sizing';
import { storage } from '@/foundation/storage';
import { useAppSelector } from '@/foundation/store';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { DeleteAccountModal, DeleteAccountSection, LogoutSection } from '@/patient-profile/closing';
import { useUserId } from '@/server/account';
import { getPatientProfile } from '@/server/patient';
import { endSession } from '@/server/session';
import { useGuestStep } from '@/shared/guest-step';
import { ChangeLanguageModal } from '@/ui-kit/language/ChangeLanguageModal';
import { NoInternetModal } from '@/ui-kit/sheets/NoInternetModal';
import { LaterNotice } from '@/ui-kit/states/LaterNotice';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

const handleLogOut = ({ deleteAction }: { deleteAction: boolean }) =>
  void endSession({ reason: deleteAction ? 'account-deleted' : 'signed-out' });

/** Holds what nobody can do without until the rest of the tab is built around it. */
export default function MoreTab() {
  const colors = useColors();
  const { top } = useCustomInsets();
  const userId = useUserId();
  const navigation = useRootNavigation();
  const [isChoosing, setIsChoosing] = useState(false);
  const [isDeleting, setIsDeleting] = useState(false);
  const isConnected = useAppSelector((state) => state.network.isConnected);
  const [isStopped, setIsStopped] = useState(false);
  const checkConnection = () => {
    setIsStopped(!isConnected);
    return isConnected ? undefined : true;
  };
  const pages = [
    {
      title: strings.personalQuestions,
      open: useGuestStep(() => navigation.navigate('to-patient-questions')),
    },
    { title: strings.caseStudy, open: useGuestStep(() => navigation.navigate('case-study')) },
    { title: strings.wallet, open: useGuestStep(() => navigation.navigate('walletPage')) },
    { title: strings.invoices, open: useGuestStep(() => navigation.navigate('my-wallet')) },
    { title: strings.giftingAFriend, open: useGuestStep(() => navigation.navigate('giftedFromHalvio')) },
    { title: strings.myFavourite, open: useGuestStep(() => navigation.navigate('myFavourite')) },
  ];
  useEffect(() => {
    // The change of language has led back here; the next start begins at home.
    storage.set('navigateToMoreTab', 'false');
  }, []);
  useWhenInFront(() => {
    if (!userId) return;
    void getPatientProfile((route) => {
      // The answer may come when the patient has gone on to something else.
      if (!navigation.isFocused()) return false;
      navigation.navigate(route);
    });
  }, [userId]);
  const paddingBottom = down.apart + useOngoingAppointmentHeight();
  return (
    <MoreContext value={checkConnection}>
      <ScrollView
        style={{ backgroundColor: colors.WhiteBase }}
        contentContainerStyle={[styles.tab, { paddingTop: top + down.far, paddingBottom }]}
      >
        <AppText accessibilityRole="header" look="title">
          {strings.menu}
        </AppText>
        <View style={[styles.rows, { borderColor: colors.Gray03 }]}>
          <Touchable aria-label={strings.selectLanguage} onPress={() => setIsChoosing(true)}>
            <Row alignItems="center" justifyContent="space-between" style={styles.row}>
              <AppText look="body">{strings.selectLanguage}</AppText>
              <AppText look="text" variant="GrayBase">
                {strings.getLanguage() === 'ar' ? strings.arabic : strings.english}
              </AppText>
            </Row>
          </Touchable>
          {pages.map(({ title, open }) => (
            <Touchable
              key={title}
              onPress={open}
              style={{ borderTopWidth: 1, borderTopColor: colors.Gray03 }}
            >
              <Row alignItems="center" style={styles.row}>
                <AppText look="body">{title}</AppText>
              </Row>
            </Touchable>
          ))}
          {userId ? (
            <View style={{ borderTopWidth: 1, borderTopColor: colors.Gray03 }}>
              <LogoutSection handleLogOut={handleLogOut} />
            </View>
          ) : null}
          {buildEnvironment === 'production' ? null : (
            <Touchable
              onPress={() => navigation.navigate('logger-screen')}
              style={{ borderTopWidth: 1, borderTopColor: colors.Gray03 }}
            >
              <Row alignItems="center" style={styles.row}>
                <AppText look="body">loggers</AppText>
              </Row>
            </Touchable>
          )}
        </View>
        {userId ? <DeleteAccountSection toggleDeleteAccountModal={() => setIsDeleting(true)} /> : null}
        <LaterNotice />
        <DeleteAccountModal
          show={isDeleting}
          toggleShow={() => setIsDeleting(false)}
          handleLogOut={handleLogOut}
        />
        <NoInternetModal
          show={isStopped && !isConnected}
          isGoBack={false}
          onClose={() => setIsStopped(false)}
        />
        <ChangeLanguageModal show={isChoosing} toggleShow={() => setIsChoosing(false)} />
      </ScrollView>
    </MoreContext>
  );
}

const styles = StyleSheet.create({
  tab: { ...phoneWidth, flexGrow: 1, paddingHorizontal: across.edge },
  rows: { marginTop: down.apart, borderWidth: 1, borderRadius: corner.sheet },
  row: { minHeight: tall.row, paddingHorizontal: across.edge },
});
