/*
 * Shows one section of the gallery, picked by the query, as the root of the page. Each section is
 * a lazy import, so its module is fetched and run only when it is rendered, by which time the
 * language below has been set in both the strings and the store.
 */
import '@/foundation/strings/feature-texts';
import { registerRootComponent } from 'expo';
import { lazy, Suspense } from 'react';
import { View } from 'react-native';
import { Provider } from 'react-redux';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { loadFonts } from '@/platform/fonts';

// One page shows one section, so that a broken one leaves the others alone: ?section=drawing&lang=en
const sections = {
  drawing: lazy(async () => ({ default: (await import('./drawing')).DrawingSection })),
  forms: lazy(async () => ({ default: (await import('./forms')).FormsSection })),
  icons: lazy(async () => ({ default: (await import('./icons')).IconsSection })),
  pieces: lazy(async () => ({ default: (await import('./pieces')).PiecesSection })),
  states: lazy(async () => ({ default: (await import('./states')).StatesSection })),
  sheets: lazy(async () => ({ default: (await import('./sheets')).SheetsSection })),
};

const query = new URLSearchParams(location.search);
const language = query.get('lang') === 'en' ? 'en' : 'ar';
/**
 * The cast checks nothing: the value must be a key of `sections`. Without one, `drawing` is shown.
 */
const Section = sections[(query.get('section') ?? 'drawing') as keyof typeof sections];

void loadFonts();
strings.setLanguage(language);
// The store holds the direction apart from the strings' language, so both must be set from the
// same value.
store.dispatch({ type: 'set-language-rtl', payload: language === 'ar' });

registerRootComponent(() => (
  <Provider store={store}>
    <View style={{ flex: 1 }}>
      <Suspense fallback={null}>
        <Section />
      </Suspense>
    </View>
  </Provider>
));
