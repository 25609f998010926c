import { StyleSheet, View } from 'react-native';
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

/** Number, code, and the profile of a new patient. With `updateMode` a signed-in patient changes the number. */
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
            // What was typed and refused belongs to the number before.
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
            // Its animation plays once, and not before it can be seen.
            index === 2 && (
              <SuccessUpdateProfileModal
                isAfterUpdate
                message={strings.updatePhoneSuccess}
                onClose={onClose}
              />
            )
          ) : (
            <CompleteProfileModal
              // Begins with what is known of the patient.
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

/** What passes between the pages. It lasts as long as its host is open, so that every opening starts afresh. */
function usePagerData() {
  const [mobile, setMobile] = useKeptState('mobile', '');
  const [SelectedCountryCode, setSelectedCountryCode] = useKeptState('calling code', '966');
  /** Calling code and national number as last sent. */
  const number = mobile && SelectedCountryCode + mobile;
  /** The code comes by WhatsApp, not by text message. */
  const [isWhatsapp, setIsWhatsapp] = useKeptState('by WhatsApp', false);
  /** When the last code was asked for. */
  const [timerStartTime, setTimerStartTime] = useKeptState<number | undefined>('sent at', undefined);
  const [isEmailLogin, setIsEmailLogin] = useKeptState('by e-mail', false);
  /** A new patient whose number is verified and whose profile is still to come. */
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
  // Lets drags through to the strip beneath, by which the sheet is moved.
  header: { height: HEADER_HEIGHT, pointerEvents: 'box-none' },
});
