import { type StyleProp, type ViewStyle } from 'react-native';

export type WebPageProps = {
  /** An https address; local builds take http too. To try a page again, give the component another `key`. */
  url: string;
  /** What screen readers call the page. */
  title: string;
  style?: StyleProp<ViewStyle>;
  /**
   * Texts that the page posts, on phones with `window.ReactNativeWebView.postMessage(text)`, in a browser with
   * `parent.postMessage(text, '*')`. They may close the page; whether something was paid, the server alone knows.
   */
  onMessage?: (text: string) => void;
  /** Our own server's address, when the way leads back to it: beside those of `url` its pages are heard. */
  homeUrl?: string;
  /** Comes after every page of a longer way. */
  onLoad?: () => void;
  onFail?: () => void;
};
