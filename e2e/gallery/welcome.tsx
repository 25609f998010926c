/**
 * The intro, the country picker and the two prompts of the home screen. `open` shows one of them at once:
 *
 *   npx tsx e2e/gallery/shoot.mts e2e/gallery/welcome out.png --query open=countries --metro http://127.0.0.1:4140
 */
import { registerRootComponent } from 'expo';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import { store, useAppDispatch, useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { loadFonts } from '@/platform/fonts';
import { configureAxios } from '@/server/client';
import { CountryPickerModal } from '@/sign-in/countries/CountryPicker';
import { IntroSlider } from '@/sign-in/intro/IntroSlider';
import { ChooseCommunicationMethods } from '@/sign-in/prompts/ChooseCommunicationMethods';
import { ChooseYourGenderModal } from '@/sign-in/prompts/ChooseYourGenderModal';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { LanguageMenu } from '@/ui-kit/language/LanguageMenu';
import { AppText } from '@/ui-kit/text/AppText';

const query = new URLSearchParams(location.search);
const opened = query.get('open');
const language = query.get('lang') === 'en' ? 'en' : 'ar';

function Countries() {
  const [show, setShow] = useState(opened === 'countries');
  const [chosen, setChosen] = useState('');
  return (
    <View style={styles.page}>
      <ActionButton btnText="countries" onPress={() => setShow(true)} />
      <AppText>{chosen}</AppText>
      <CountryPickerModal
        show={show}
        onClosePanel={() => setShow(false)}
        Setselectet={(country) => {
          setChosen(JSON.stringify(country));
          setShow(false);
        }}
      />
    </View>
  );
}

/** What the home screen will do: the store says which prompt is wanted. */
function Prompts() {
  const dispatch = useAppDispatch();
  const wanted = useAppSelector((state) => state.homeInstantModal);
  const patient = useAppSelector((state) => state.auth.user?.user);
  const askGender = (payload: boolean) => dispatch({ type: 'set-select-gender-modal-shown', payload });
  const askChannel = (payload: boolean) =>
    dispatch({ type: 'set-select-communication-channel-modal-shown', payload });
  return (
    <View style={styles.page}>
      <ActionButton btnText="gender" onPress={() => askGender(true)} />
      <ActionButton btnText="channel" onPress={() => askChannel(true)} />
      <AppText testID="patient">{JSON.stringify(patient, ['gender', 'communicationChannel'])}</AppText>
      <ChooseYourGenderModal showModal={wanted.isSelectGenderShowen} setShowModal={askGender} />
      <ChooseCommunicationMethods
        show={wanted.isSelectCommunicationChannelShowen}
        onClose={() => askChannel(false)}
      />
    </View>
  );
}

function Gallery() {
  if (opened === 'countries') return <Countries />;
  if (opened !== 'intro') return <Prompts />;
  return (
    <View style={styles.whole}>
      <LanguageMenu />
      <IntroSlider openLoginModal={() => {}} />
    </View>
  );
}

async function start() {
  void loadFonts();
  strings.setLanguage(language);
  store.dispatch({ type: 'set-language-rtl', payload: language === 'ar' });
  const reply = await fetch('/local/session', { method: 'POST', body: '{}' });
  store.dispatch({ type: 'auth-user', payload: await reply.json() });
  configureAxios();
  if (opened === 'gender') store.dispatch({ type: 'set-select-gender-modal-shown', payload: true });
  if (opened === 'channel') {
    store.dispatch({ type: 'set-select-communication-channel-modal-shown', payload: true });
  }
  registerRootComponent(() => (
    <Provider store={store}>
      <Gallery />
    </Provider>
  ));
}
void start();

const styles = StyleSheet.create({
  whole: { flex: 1, backgroundColor: 'white' },
  page: { flex: 1, backgroundColor: 'white', padding: 16, gap: 12 },
});
