import { rootReducer, type RootState, store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { forgetUnsaved } from '@/foundation/unsaved';

/** What the file itself has prepared, such as a chosen language, is there for each of its tests. */
let first: { state: RootState; language: 'ar' | 'en' } | undefined;

// Without this, a test could need what an earlier one has left, and would fail alone.
beforeEach(() => {
  first ??= { state: store.getState(), language: strings.getLanguage() };
  const { state, language } = first;
  store.replaceReducer(() => state as ReturnType<typeof rootReducer>);
  store.replaceReducer(rootReducer);
  strings.setLanguage(language);
  forgetUnsaved();
});
