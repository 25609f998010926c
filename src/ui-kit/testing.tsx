import { render } from '@testing-library/react';
import { type ReactElement } from 'react';
import { Provider } from 'react-redux';
import { store } from '@/foundation/store';
import { strings, type LanguageCode } from '@/foundation/strings';
import '@/foundation/testing';

// jsdom has no layout, so there is nothing to observe.
globalThis.ResizeObserver ??= class {
  observe() {}
  unobserve() {}
  disconnect() {}
};

/** Draws a piece of the interface as it looks in the language. */
export function renderIn(language: LanguageCode, element: ReactElement) {
  strings.setLanguage(language);
  store.dispatch({ type: 'set-language-rtl', payload: language === 'ar' });
  return render(element, { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> });
}
