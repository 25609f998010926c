/**
 * The three sheets that verify an identity, for a patient of the local service. `open` shows one of them at once:
 *
 *   npx tsx e2e/gallery/shoot.mts e2e/gallery/identity out.png --query open=steps --metro http://127.0.0.1:4140
 */
import { registerRootComponent } from 'expo';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Provider } from 'react-redux';
import { KeysComponent } from '@/chat/keys/KeysComponent';
import { PaymentContext } from '@/foundation/contexts';
import { store, useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { loadFonts } from '@/platform/fonts';
import { configureAxios } from '@/server/client';
import { VerifyIdModal as CheckoutVerifyIdModal } from '@/sign-in/identity/checkout/VerifyIdModal';
import { VerifyIdModalV2 } from '@/sign-in/identity/two-page/VerifyIdModalV2';
import { verifyIdApi } from '@/sign-in/identity/verify-id-api';
import { VerifyIdModal } from '@/sign-in/identity/VerifyIdModal';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { useModalState } from '@/ui-kit/sheets/use-modal-state';
import { AppText } from '@/ui-kit/text/AppText';

const query = new URLSearchParams(location.search);
const opened = query.get('open');
/**
 * Anything but `lang=en`, a missing value included, gives Arabic.
 */
const language = query.get('lang') === 'en' ? 'en' : 'ar';

function Gallery() {
  // The flag starts from the query, so the sheet is asked for in the very first render:
  // `open=steps` makes this one true and leaves `checkout` false.
  const [steps, setSteps] = useState(opened === 'steps');
  const [checkout, setCheckout] = useState(opened === 'checkout');
  const twoPages = useModalState();
  const [wasOpened, setWasOpened] = useState(false);
  // Here the sheet is opened during a render. React renders again right after such a state change,
  // and `wasOpened` makes that next pass skip the block; without it `onShow` would be called on
  // every render and the sheet couldn't stay closed.
  if (opened === 'pages' && !wasOpened) {
    setWasOpened(true);
    twoPages.onShow();
  }
  // With no user this is undefined, JSON.stringify returns undefined as well, and the text stays
  // blank. For a patient, the key list below picks which fields are printed and in which order.
  const patient = useAppSelector((state) => state.auth.user?.user);
  // The context gets just these two fields, and `as never` hides that from the type check, so
  // whatever else the checkout sheet comes to read from it must be added here.
  const payment = { showVerifyIdModal: checkout, setShowVerifyIdModal: setCheckout };
  return (
    <GestureHandlerRootView style={styles.page}>
      <ActionButton btnText="steps" onPress={() => setSteps(true)} />
      <ActionButton btnText="checkout" onPress={() => setCheckout(true)} />
      <ActionButton btnText="pages" onPress={twoPages.onShow} />
      <AppText testID="identity" textAlign="left">
        {JSON.stringify(patient, ['nationalId', 'fullName', 'fullNameEn', 'date_of_birth', 'encrypted'], 1)}
      </AppText>

      <VerifyIdModal show={steps} setShow={setSteps} verifyIdNumber={verifyIdApi} />
      <PaymentContext value={payment as never}>
        <CheckoutVerifyIdModal />
      </PaymentContext>
      {twoPages.visible ? <VerifyIdModalV2 {...twoPages} /> : null}
    </GestureHandlerRootView>
  );
}

/**
 * The session is stored before the root component is registered, so the first render already has
 * the patient. If the request or the reading of its JSON rejects, nothing is registered.
 */
async function start() {
  void loadFonts();
  strings.setLanguage(language);
  store.dispatch({ type: 'set-language-rtl', payload: language === 'ar' });
  const reply = await fetch('/local/session', { method: 'POST', body: '{}' });
  store.dispatch({ type: 'auth-user', payload: await reply.json() });
  configureAxios();
  registerRootComponent(() => (
    <Provider store={store}>
      <View style={{ flex: 1 }}>
        <KeysComponent />
        <Gallery />
      </View>
    </Provider>
  ));
}
// `start` gives way at its first await, so `styles` below is set before anything renders.
void start();

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white', padding: 16, gap: 12 } });
