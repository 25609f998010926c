import { StyleSheet, View } from 'react-native';
import { KSA_CODE } from '@/foundation/here';
import { type AuthSession } from '@/foundation/store';
import { useStoredUtils } from '@/foundation/store/slices/utils';
import { strings } from '@/foundation/strings';
import { VerifyNumberModal } from '@/sign-in/code/VerifyNumberModal';
import { LoginModal } from '@/sign-in/login/LoginModal';
import { CompleteProfileModal } from '@/sign-in/profile/CompleteProfileModal';
import { SuccessUpdateProfileModal } from '@/sign-in/profile/SuccessUpdateProfileModal';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { ModalHeader } from '@/ui-kit/sheets/ModalHeader';
import { useFieldInSight } from '@/ui-kit/sheets/use-field-in-sight';
import { HEADER_HEIGHT } from './header-height';
import { useKeptState } from './kept-state';
import { type SignInPagerProps } from './SignInPager';

function useTitle(index: number, updateMode: boolean, isEmailLogin: boolean) {
  const { isNoUserLoginModalOpen } = useStoredUtils();
  if (index === 1) return strings.numberVerification;
  if (index === 2) return updateMode ? undefined : strings.PersonalDetails;
  if (isEmailLogin) return undefined;
  if (updateMode) return strings.UpdateMobileNumber;
  return isNoUserLoginModalOpen ? strings.pleaseLogin : strings.enterMobileNumber;
}

/** The pages for number, code and profile. With `updateMode` a signed-in patient changes the number. */
export function OnBoardingModalsContent({ updateMode = false, onClose }: SignInPagerProps) {
  const [index, setIndex] = useKeptState('page', 0);
  const data = usePagerData();
  const title = useTitle(index, updateMode, data.isEmailLogin);
  useFieldInSight();
  return (
    <View style={styles.pager}>
      <View style={styles.header}>
        <ModalHeader title={title} hidesTitle={!title} onClose={onClose} />
      </View>
      <PageRow index={index}>
        <Page isActive={index === 0}>
          <LoginModal {...data} isActive={index === 0} updateMode={updateMode} onNext={() => setIndex(1)} />
        </Page>
        <Page isActive={index === 1}>
          <VerifyNumberModal
            // Starts again for each number: the digits and errors belong to the earlier one.
            key={data.number}
            {...data}
            isActive={index === 1}
            updateMode={updateMode}
            onNext={() => setIndex(2)}
            onPrev={() => setIndex(0)}
          />
        </Page>
        <Page takesFocus={updateMode} isActive={index === 2}>
          {updateMode ? (
            // Its animation plays once, so it isn't drawn before it can be seen.
            index === 2 && (
              <SuccessUpdateProfileModal
                isAfterUpdate
                message={strings.updatePhoneSuccess}
                onClose={onClose}
              />
            )
          ) : (
            <CompleteProfileModal
              // Starts again with what is known of the patient.
              key={data.tempUser?.user.id}
              isActive={index === 2}
              tempUser={data.tempUser}
            />
          )}
        </Page>
      </PageRow>
    </View>
  );
}

/** What the pages share. It ends when the host closes, so that each opening begins empty. */
function usePagerData() {
  const [mobile, setMobile] = useKeptState('mobile', '');
  const [SelectedCountryCode, setSelectedCountryCode] = useKeptState('calling code', KSA_CODE);
  /** The calling code and national number that were sent last. */
  const number = mobile && SelectedCountryCode + mobile;
  /** True if the code comes by WhatsApp, and not by text message. */
  const [isWhatsapp, setIsWhatsapp] = useKeptState('by WhatsApp', false);
  /** When the last code was asked for. */
  const [timerStartTime, setTimerStartTime] = useKeptState<number | undefined>('sent at', undefined);
  const [isEmailLogin, setIsEmailLogin] = useKeptState('by e-mail', false);
  /** A new patient whose number is verified, but who has no profile yet. */
  const [tempUser, setTempUser] = useKeptState<AuthSession | undefined>('new patient', undefined);

  return {
    number,
    mobile,
    setMobile,
    SelectedCountryCode,
    setSelectedCountryCode,
    isWhatsapp,
    setIsWhatsapp,
    timerStartTime,
    setTimerStartTime,
    isEmailLogin,
    setIsEmailLogin,
    tempUser,
    setTempUser,
  };
}

export type PagerData = ReturnType<typeof usePagerData>;

const styles = StyleSheet.create({
  pager: { flex: 1, pointerEvents: 'box-none' },
  // Drags go through to the strip below, which moves the sheet.
  header: { height: HEADER_HEIGHT, pointerEvents: 'box-none' },
});
