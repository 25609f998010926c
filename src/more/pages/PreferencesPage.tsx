import { StyleSheet, View } from 'react-native';
import { recordedAs } from '@/foundation/analytics';
import { buildEnvironment } from '@/foundation/env-config';
import { useNoLoginUser } from '@/foundation/here';
import { useLang } from '@/foundation/language';
import { across, corner, down, tall } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { width } from '@/foundation/sizing';
import { useAppDispatch } from '@/foundation/store';
import { onOpenModalNoUserLogin } from '@/foundation/store/slices/utils';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { ReferrealKeyComponent } from '@/business/referrals';
import { DeleteAccountSection, LogoutSection } from '@/patient-profile/closing';
import { installedVersion } from '@/platform/device';
import { useUserReferralSettings } from '@/server/patient';
import { opensTerms } from '@/shared/terms-link';
import { CommunicateWithCustomerService, CustomerSupportSection } from '@/support';
import { personProfileSvg } from '@/ui-kit/icons';
import { medicalTestsSvg, mentalHealthMeasuresSvg } from '@/ui-kit/icons/medical';
import { LangchangeSvg } from '@/ui-kit/icons/settings';
import { ChangeLanguageModal } from '@/ui-kit/language/ChangeLanguageModal';
import { MenuRow } from '@/ui-kit/rows/MenuRow';
import { RowSeparator } from '@/ui-kit/rows/RowSeparator';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { CollapsibleAnimatedScrollView } from '../frame/CollapsibleAnimatedScrollView';
import { useMoreSheets } from '../frame/context';
import { InsuranceTile } from './InsuranceTile';

/** What concerns the app and the account. Guests have no other page. */
export function PreferencesPage({ index }: { index: number }) {
  const isGuest = useNoLoginUser();
  const { handleLogOut, openDeletion } = useMoreSheets();
  return (
    <CollapsibleAnimatedScrollView index={index}>
      {isGuest ? <GuestRows /> : null}
      <CustomerSupportSection />
      <RowSeparator />
      <LanguageSection />
      {isGuest ? null : (
        <>
          <RowSeparator />
          <LogoutSection handleLogOut={handleLogOut} />
        </>
      )}
      <RequestLogRow />
      <RowSeparator height={0} marginValue={12} />
      <CommunicateWithCustomerService />
      {isGuest ? null : <OwnLink />}
      {isGuest ? null : <DeleteAccountSection toggleDeleteAccountModal={openDeletion} />}
      <TermsAndConditions />
    </CollapsibleAnimatedScrollView>
  );
}

function GuestRows() {
  const { navigate } = useRootNavigation();
  const dispatch = useAppDispatch();
  const { BlueBase } = useColors();
  return (
    <>
      <MenuRow
        firstSvg={personProfileSvg}
        firstText={strings.visitor}
        secondSvg={
          <Touchable
            onPress={() => dispatch(onOpenModalNoUserLogin({ isOpenModal: true }))}
            style={[styles.logIn, { backgroundColor: BlueBase }]}
            {...recordedAs('Book_Now')}
          >
            <AppText look="note" strong variant="WhiteBase" textAlign="center">
              {strings.logIn}
            </AppText>
          </Touchable>
        }
      />
      <RowSeparator />
      <MenuRow
        checkInternet={false}
        firstSvg={mentalHealthMeasuresSvg}
        firstText={strings.measuresOfMentalHealth}
        btnAction={() => navigate('myExercises')}
      />
      <RowSeparator />
      <InsuranceTile />
      <MenuRow
        firstSvg={medicalTestsSvg}
        firstText={strings.medicalTests}
        btnAction={() => navigate('MedicalTests')}
      />
      <RowSeparator />
    </>
  );
}

/** Shows both languages, with the present one marked. */
export function LanguageSection() {
  const chosen = useLang();
  const { BlueBase, lightGreyBorder } = useColors();
  const sheet = useSheet();
  const names = [
    ['ar', strings.arabic],
    ['en', strings.english],
  ] as const;
  return (
    <>
      <MenuRow
        checkInternet={false}
        firstSvg={LangchangeSvg}
        firstText={strings.appLanguage}
        btnAction={() => sheet.open()}
        secondSvg={
          <Row aria-hidden style={styles.languages}>
            {names.map(([code, name]) => (
              <View
                key={code}
                style={[styles.language, { backgroundColor: code === chosen ? BlueBase : lightGreyBorder }]}
              >
                <AppText look="note" variant={code === chosen ? 'WhiteBase' : 'Black02'}>
                  {name}
                </AppText>
              </View>
            ))}
          </Row>
        }
      />
      <ChangeLanguageModal show={sheet.show} toggleShow={sheet.onClose} />
    </>
  );
}

/** The patient's own link to the app, while the service rewards those who pass it on. */
function OwnLink() {
  const { data: isRewarded } = useUserReferralSettings();
  return isRewarded ? <ReferrealKeyComponent /> : null;
}

/** For people who try a build that isn't released. */
function RequestLogRow() {
  const { navigate } = useRootNavigation();
  if (buildEnvironment === 'production') return null;
  return (
    <>
      <RowSeparator />
      <MenuRow firstText="loggers" checkInternet={false} btnAction={() => navigate('logger-screen')} />
    </>
  );
}

export function TermsAndConditions() {
  return (
    <View style={styles.terms}>
      <AppText look="text" variant="darkBackgroundColor" textAlign="center" {...opensTerms}>
        {strings.termsOfUse}
      </AppText>
      <AppText look="note" variant="Black02" textAlign="center">
        {`${strings.versionNumber} ${installedVersion}`}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  logIn: {
    minWidth: width(99),
    minHeight: tall.chip,
    justifyContent: 'center',
    paddingHorizontal: across.near,
    borderRadius: corner.box,
  },
  languages: { gap: across.close, pointerEvents: 'none' },
  language: { paddingHorizontal: across.near, paddingVertical: down.tight, borderRadius: corner.round },
  terms: { alignItems: 'center', gap: down.tight, marginTop: down.far },
});
