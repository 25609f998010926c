import { Children, type ReactNode, useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { buildEnvironment } from '@/foundation/env-config';
import { useUserId } from '@/foundation/here';
import { across, corner, down, tall } from '@/foundation/look';
import { useRootNavigation, useWhenInFront } from '@/foundation/navigation/hooks';
import { phoneWidth, useCustomInsets } from '@/foundation/sizing';
import { storage } from '@/foundation/storage';
import { useAppSelector } from '@/foundation/store';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { DeleteAccountModal, DeleteAccountSection, LogoutSection } from '@/patient-profile/closing';
import { useHalvioPlusSubscription } from '@/server/membership';
import { getPatientProfile } from '@/server/patient';
import { endSession } from '@/server/session';
import { useGuestStep } from '@/shared/guest-step';
import { ChangeLanguageModal } from '@/ui-kit/language/ChangeLanguageModal';
import { MoreContext } from '@/ui-kit/rows/more-context';
import { NoInternetModal } from '@/ui-kit/sheets/NoInternetModal';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

const handleLogOut = ({ deleteAction }: { deleteAction: boolean }) =>
  void endSession({ reason: deleteAction ? 'account-deleted' : 'signed-out' });

/** What the menu leads to, in groups. Guests sign in first, unless a page is open to them. */
function usePages() {
  const { navigate } = useRootNavigation();
  const { isHalvioPlusSubscribed } = useHalvioPlusSubscription();
  const pages = [
    [
      { title: strings.personalQuestions, open: () => navigate('to-patient-questions') },
      { title: strings.caseStudy, open: () => navigate('case-study') },
      { title: strings.FamilyMembers, open: () => navigate('family-members-screen') },
      { title: strings.myFavourite, open: () => navigate('myFavourite') },
    ],
    [
      { title: strings.measuresOfMentalHealth, isForGuests: true, open: () => navigate('myExercises') },
      {
        title: strings.moodTracker,
        open: () => navigate('mood-history-screen', { showToggles: true }),
      },
      { title: strings.myPrograms3, open: () => navigate('my-programs') },
      { title: strings.groupMentoring, open: () => navigate('groupMentoring') },
      { title: strings.recordedCourses, open: () => navigate('courses') },
      { title: strings.events, open: () => navigate('events') },
    ],
    [
      { title: strings.medicalPrescriptions, open: () => navigate('MedicationPrescriptions') },
      { title: strings.medicalTests, isForGuests: true, open: () => navigate('MedicalTests') },
      { title: strings.medical_report, open: () => navigate('medical-reports') },
      { title: strings.myFiles, open: () => navigate('my-files') },
      { title: strings.healthInsurance, isForGuests: true, open: () => navigate('insurance-list-screen') },
    ],
    [
      { title: strings.wallet, open: () => navigate('walletPage') },
      { title: strings.invoices, open: () => navigate('my-wallet') },
      {
        title: strings.halvioPlus,
        open: () => navigate(isHalvioPlusSubscribed ? 'halvio-plus-details' : 'halvioPlus'),
      },
      { title: strings.giftingAFriend, open: () => navigate('giftedFromHalvio') },
      { title: strings.inviteAFriend, open: () => navigate('invite_friend') },
      {
        title: strings.moreTabHalvioBusiness,
        open: () => navigate('halvioBusinessRedeem', { fromHome: true }),
      },
      { title: strings.organizations, open: () => navigate('organization-screen') },
    ],
  ];
  // By its place: signing in may change where a page leads.
  const openAsPatient = useGuestStep((group: number, place: number) => pages[group]![place]!.open());
  return pages.map((group, at) =>
    group.map((page, place) => ({
      title: page.title,
      open: 'isForGuests' in page ? page.open : () => openAsPatient(at, place),
    })),
  );
}

/** Leads to all that has no tab of its own. */
export default function MoreTab() {
  const { WhiteBase } = useColors();
  const { top } = useCustomInsets();
  const userId = useUserId();
  const navigation = useRootNavigation();
  const pages = usePages();
  const language = useSheet();
  const deletion = useSheet();
  const offline = useSheet();
  const isConnected = useAppSelector((state) => state.network.isConnected);
  const checkConnection = () => {
    if (isConnected) return undefined;
    offline.open();
    return true;
  };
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
        style={{ backgroundColor: WhiteBase }}
        contentContainerStyle={[styles.tab, { paddingTop: top + down.far, paddingBottom }]}
      >
        <AppText accessibilityRole="header" look="title">
          {strings.menu}
        </AppText>
        <Group>
          <Touchable aria-label={strings.selectLanguage} onPress={() => language.open()}>
            <Row alignItems="center" justifyContent="space-between" style={styles.row}>
              <AppText look="body">{strings.selectLanguage}</AppText>
              <AppText look="text" variant="Black02">
                {strings.getLanguage() === 'ar' ? strings.arabic : strings.english}
              </AppText>
            </Row>
          </Touchable>
        </Group>
        {pages.map((group) => (
          <Group key={group[0]!.title}>
            {group.map(({ title, open }) => (
              <MenuRow key={title} title={title} onPress={open} />
            ))}
          </Group>
        ))}
        {userId ? (
          <Group>
            <LogoutSection handleLogOut={handleLogOut} />
          </Group>
        ) : null}
        {buildEnvironment === 'production' ? null : (
          <Group>
            <MenuRow title="loggers" onPress={() => navigation.navigate('logger-screen')} />
          </Group>
        )}
        {userId ? <DeleteAccountSection toggleDeleteAccountModal={() => deletion.open()} /> : null}
      </ScrollView>
      <DeleteAccountModal show={deletion.show} toggleShow={deletion.onClose} handleLogOut={handleLogOut} />
      <NoInternetModal show={offline.show && !isConnected} isGoBack={false} onClose={offline.onClose} />
      <ChangeLanguageModal show={language.show} toggleShow={language.onClose} />
    </MoreContext>
  );
}

/** Rows in a frame, with a line between them. */
function Group({ children }: { children: ReactNode }) {
  const { Gray03 } = useColors();
  const line = { borderTopWidth: 1, borderTopColor: Gray03 };
  return (
    <View style={[styles.group, { borderColor: Gray03 }]}>
      {Children.map(children, (row, at) => (
        <View style={at > 0 && line}>{row}</View>
      ))}
    </View>
  );
}

const MenuRow = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Touchable onPress={onPress}>
    <Row alignItems="center" style={styles.row}>
      <AppText look="body">{title}</AppText>
    </Row>
  </Touchable>
);

const styles = StyleSheet.create({
  tab: { ...phoneWidth, flexGrow: 1, paddingHorizontal: across.edge },
  group: { marginTop: down.apart, borderWidth: 1, borderRadius: corner.sheet },
  row: { minHeight: tall.row, paddingHorizontal: across.edge },
});
