import { useState } from 'react';
import { report } from '@/foundation/analytics';
import { signInEvents } from '@/foundation/analytics/events/sign-in';
import { strings } from '@/foundation/strings';
import { ChooseOtpMethodModal } from '@/sign-in/channel/ChooseOtpMethodModal';
import { type Country } from '@/sign-in/countries/country';
import { ErrorLine } from '@/sign-in/pager/ErrorLine';
import { useKeptState } from '@/sign-in/pager/kept-state';
import { PageLayout } from '@/sign-in/pager/PageLayout';
import { type PagerData } from '@/sign-in/pager/use-pager-data';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { EmailFields } from './EmailFields';
import { LoginHeading } from './LoginHeading';
import { internationalNumber, nationalNumber } from './national-number';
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
  const { isEmailLogin, setIsEmailLogin } = pager;
  const [country, setCountry] = useKeptState<Country>('country', {
    cca2: 'SA',
    callingCode: ['966'],
    name: strings.signInSaudiArabia,
  });
  const [phone, setPhone] = useKeptState('phone', '');
  const [credentials, setCredentials] = useState({ email: '', password: '' });
  const [error, setError] = useState({ message: '', isNumberWrong: false });
  const showError = (message: string, isNumberWrong = false) => setError({ message, isNumberWrong });
  const [isChoosingChannel, setIsChoosingChannel] = useState(false);
  /** For the next code. The pager holds the channel of the last one. */
  const [isWhatsapp, setIsWhatsapp] = useState<boolean>();

  const emailLogin = useEmailLogin(showError);
  const codeRequest = useCodeRequest(pager, {
    country,
    phone,
    updateMode,
    onNext: () => {
      setIsWhatsapp(undefined);
      onNext();
    },
    showError,
    chooseChannel: () => setIsChoosingChannel(true),
  });

  const handleRegisterOtp = (chosenChannel?: boolean) => {
    showError('');
    report(signInEvents.continuePressed);
    if (isEmailLogin) emailLogin.logIn(credentials);
    else codeRequest.requestCode(chosenChannel);
  };
  // What became of the last try no longer matters to whoever corrects the number.
  const change =
    <Value,>(set: (value: Value) => void) =>
    (value: Value) => {
      showError('');
      codeRequest.giveUp();
      emailLogin.giveUp();
      set(value);
    };
  // A press hands over its event, which is no channel.
  const submit = () => handleRegisterOtp();
  const changeMode = () => {
    showError('');
    emailLogin.giveUp();
    codeRequest.giveUp();
    setIsEmailLogin(!isEmailLogin);
  };

  const footer = (
    <>
      {updateMode ? null : <TermsLine />}
      <ActionButton
        btnText={strings.continue}
        loadingBtnText={strings.continue}
        isLoading={emailLogin.isBusy || codeRequest.isBusy}
        onPress={submit}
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
          isWrong={error.isNumberWrong}
          onOpenCountries={codeRequest.giveUp}
          onSubmit={submit}
        />
      )}
      {error.message ? <ErrorLine message={error.message} /> : null}
      <ChooseOtpMethodModal
        show={isChoosingChannel}
        setShow={setIsChoosingChannel}
        isWhatsapp={isWhatsapp ?? pager.isWhatsapp}
        setIsWhatsapp={setIsWhatsapp}
        number={internationalNumber(nationalNumber(phone, country), country.callingCode[0])}
        onPress={(channel) => {
          setIsChoosingChannel(false);
          handleRegisterOtp(channel);
        }}
      />
    </PageLayout>
  );
}
