import { useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { hiddenFromRecordings, report } from '@/foundation/analytics';
import { signInEvents } from '@/foundation/analytics/events/sign-in';
import { down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { opensTerms } from '@/shared/terms-link';
import { ChooseOtpMethodModal } from '@/sign-in/channel/ChooseOtpMethodModal';
import { type Country, saudiArabia } from '@/sign-in/countries/country';
import { ErrorLine } from '@/sign-in/pager/ErrorLine';
import { useKeptState } from '@/sign-in/pager/kept-state';
import { PageLayout } from '@/sign-in/pager/PageLayout';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppInput } from '@/ui-kit/inputs/AppInput';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { type PagerData } from '../pager/OnBoardingModalsContent';
import { useFocusWhenActive } from '../pager/use-focus-when-active';
import { belowCountry, CountryRow } from './CountryRow';
import { internationalNumber, nationalNumber, readPhoneField } from './national-number';
import { TextButton } from './TextButton';
import { useCodeRequest, useEmailLogin } from './use-code-request';

interface LoginModalProps extends PagerData {
  isActive: boolean;
  updateMode: boolean;
  /** Opens the code page. */
  onNext: () => void;
}

/** The first page: a phone number for a code, or an e-mail and a password. */
export function LoginModal({ isActive, updateMode, onNext, ...pager }: LoginModalProps) {
  const { isEmailLogin, setIsEmailLogin } = pager;
  const [country, setCountry] = useKeptState('country', saudiArabia());
  const [phone, setPhone] = useKeptState('phone', '');
  const [credentials, setCredentials] = useState({ email: '', password: '' });
  const [error, setError] = useState({ message: '', isNumberWrong: false });
  const showError = (message: string, isNumberWrong = false) => setError({ message, isNumberWrong });
  const [isChoosingChannel, setIsChoosingChannel] = useState(false);
  /** The channel for the next code. The pager has that of the last one. */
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
  // Correcting the number removes the error of the last try.
  const change =
    <Value,>(set: (value: Value) => void) =>
    (value: Value) => {
      showError('');
      codeRequest.giveUp();
      emailLogin.giveUp();
      set(value);
    };
  // `onPress` would pass its event as the channel.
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
    <PageLayout footer={footer} hasOneField={!isEmailLogin}>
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

function LoginHeading({ isEmailLogin, updateMode }: { isEmailLogin: boolean; updateMode: boolean }) {
  const title = isEmailLogin ? strings.signInByEmail : strings.signInWelcome;
  const codeHint = updateMode ? strings.signInNewNumberHint : strings.signInByPhoneHint;
  return (
    <View style={styles.heading}>
      {updateMode ? null : (
        <AppText accessibilityRole="header" look="headline">
          {title}
        </AppText>
      )}
      <AppText look="text" variant="fontGrey" style={styles.hint}>
        {isEmailLogin ? strings.signInByEmailHint : codeHint}
      </AppText>
    </View>
  );
}

interface PhoneFieldsProps {
  isActive: boolean;
  country: Country;
  onCountry: (country: Country) => void;
  phone: string;
  onPhone: (digits: string) => void;
  isWrong: boolean;
  onOpenCountries: () => void;
  onSubmit: () => void;
}

/** The country, and the number joined below it. */
function PhoneFields(props: PhoneFieldsProps) {
  const { isActive, country, onCountry, phone, onPhone, isWrong, onSubmit } = props;
  const colors = useColors();
  const field = useRef<TextInput>(null);
  useFocusWhenActive(field, isActive);
  return (
    <View style={belowCountry.card}>
      <CountryRow country={country} onCountry={onCountry} onOpen={props.onOpenCountries} />
      <AppInput
        ref={field}
        placeholder={strings.signInPhoneField}
        value={phone}
        onChangeText={(text) => onPhone(readPhoneField(text, country.callingCode[0] ?? ''))}
        keyboardType="phone-pad"
        autoComplete="tel"
        textContentType="telephoneNumber"
        blurOnSubmit={false}
        onSubmitEditing={onSubmit}
        aria-invalid={isWrong}
        containerStyle={belowCountry.block}
        style={[belowCountry.box, isWrong && { borderWidth: 1, borderColor: colors.redBackground }]}
      />
    </View>
  );
}

type Values = { email: string; password: string };

interface EmailFieldsProps {
  isActive: boolean;
  values: Values;
  onChange: (values: Values) => void;
  onSubmit: () => void;
}

function EmailFields({ isActive, values, onChange, onSubmit }: EmailFieldsProps) {
  const [isShown, setIsShown] = useState(false);
  const email = useRef<TextInput>(null);
  const password = useRef<TextInput>(null);
  useFocusWhenActive(email, isActive);
  return (
    <>
      <AppInput
        ref={email}
        label={strings.email}
        placeholder={strings.enterYourEmail}
        value={values.email}
        onChangeText={(text) => onChange({ ...values, email: text })}
        keyboardType="email-address"
        autoCapitalize="none"
        autoComplete="email"
        textContentType="username"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => password.current?.focus()}
        {...hiddenFromRecordings}
      />
      <AppInput
        ref={password}
        label={strings.signInPassword}
        placeholder={strings.signInEnterPassword}
        value={values.password}
        onChangeText={(text) => onChange({ ...values, password: text })}
        secureTextEntry={!isShown}
        autoCapitalize="none"
        autoComplete="current-password"
        textContentType="password"
        returnKeyType="go"
        blurOnSubmit={false}
        onSubmitEditing={onSubmit}
        rightItem={
          <Touchable
            hitSlop={12}
            aria-label={isShown ? strings.signInHidePassword : strings.signInShowPassword}
            onPress={() => setIsShown(!isShown)}
          >
            <AppText look="note" strong variant="BlueBase">
              {isShown ? strings.signInHide : strings.signInShow}
            </AppText>
          </Touchable>
        }
        containerStyle={styles.last}
        {...hiddenFromRecordings}
      />
    </>
  );
}

function TermsLine() {
  const link = (
    <AppText key="terms" accessibilityRole="link" look="note" strong variant="BlueBase" {...opensTerms}>
      {strings.signInTermsLink}
    </AppText>
  );
  return (
    <AppText look="note" variant="fontGrey" textAlign="center" style={styles.line}>
      {strings.formatString(strings.signInTerms, { terms: link })}
    </AppText>
  );
}

const styles = StyleSheet.create({
  heading: { gap: down.close, marginBottom: down.apart },
  hint: { lineHeight: height(24) },
  // If there is an error, it stands right below.
  last: { marginBottom: 0 },
  line: { marginBottom: down.edge },
});
