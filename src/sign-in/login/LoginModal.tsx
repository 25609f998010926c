import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { setSegmentTrack } from '@/foundation/analytics';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { ChooseOtpMethodModal } from '@/sign-in/channel/ChooseOtpMethodModal';
import { type Country } from '@/sign-in/countries/country';
import { ErrorLine } from '@/sign-in/pager/ErrorLine';
import { PageLayout } from '@/sign-in/pager/PageLayout';
import { type PagerData } from '@/sign-in/pager/use-pager-data';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { EmailFields } from './EmailFields';
import { LoginHeading } from './LoginHeading';
import { internationalNumber } from './national-number';
import { PhoneFields } from './PhoneFields';
import { TermsLine } from './TermsLine';
import { TextButton } from './TextButton';
import { useCodeRequest } from './use-code-request';
import { useEmailLogin } from './use-email-login';

interface LoginModalProps extends PagerData {
  isActive: boolean;
  updateMode: boolean;
  /** Goes to the code page. */
  onNext: () => void;
}

/** The first page: a phone number for a code, or an e-mail and a password. */
export function LoginModal({ isActive, updateMode, onNext, ...pager }: LoginModalProps) {
  const { isEmailLogin, setIsEmailLogin, isWhatsapp, setIsWhatsapp } = pager;
  const [country, setCountry] = useState<Country>(() => ({
    cca2: 'SA',
    callingCode: ['966'],
    name: strings.signInSaudiArabia,
  }));
  const [phone, setPhone] = useState('');
  const [credentials, setCredentials] = useState({ email: '', password: '' });
  const [error, setError] = useState('');
  const [isChoosingChannel, setIsChoosingChannel] = useState(false);

  const { logIn, isBusy: isLoggingIn } = useEmailLogin(setError);
  const { requestCode, isBusy: isRequesting } = useCodeRequest(pager, {
    country,
    phone,
    updateMode,
    onNext,
    showError: setError,
    chooseChannel: () => setIsChoosingChannel(true),
  });

  const handleRegisterOtp = (chosenChannel?: boolean) => {
    setError('');
    setSegmentTrack('Number Entered');
    if (isEmailLogin) logIn(credentials);
    else requestCode(chosenChannel);
  };
  // What was wrong with the last try no longer holds for what is being typed.
  const change =
    <Value,>(set: (value: Value) => void) =>
    (value: Value) => {
      setError('');
      set(value);
    };
  // A press hands over its event, which is no channel.
  const submit = () => handleRegisterOtp();
  const changeMode = () => {
    setError('');
    setIsEmailLogin(!isEmailLogin);
  };

  const footer = (
    <>
      {updateMode ? null : <TermsLine />}
      <ActionButton
        btnText={strings.continue}
        loadingBtnText={strings.continue}
        isLoading={isLoggingIn || isRequesting}
        onPress={submit}
        btnStyle={styles.button}
      />
      {updateMode ? null : (
        <TextButton
          label={isEmailLogin ? strings.signInByPhone : strings.signInByEmail}
          onPress={changeMode}
        />
      )}
    </>
  );
  return (
    <PageLayout footer={footer}>
      <LoginHeading isEmailLogin={isEmailLogin} updateMode={updateMode} />
      {isEmailLogin ? (
        <EmailFields
          isActive={isActive}
          values={credentials}
          onChange={change(setCredentials)}
          onSubmit={submit}
        />
      ) : (
        <PhoneFields
          isActive={isActive}
          country={country}
          onCountry={change(setCountry)}
          phone={phone}
          onPhone={change(setPhone)}
          hasError={Boolean(error)}
          onSubmit={submit}
        />
      )}
      {error ? <ErrorLine message={error} /> : null}
      <ChooseOtpMethodModal
        show={isChoosingChannel}
        setShow={setIsChoosingChannel}
        isWhatsapp={isWhatsapp}
        setIsWhatsapp={setIsWhatsapp}
        number={internationalNumber(phone, country)}
        onPress={(channel) => {
          setIsChoosingChannel(false);
          handleRegisterOtp(channel);
        }}
      />
    </PageLayout>
  );
}

const styles = StyleSheet.create({ button: { height: height(56) } });
