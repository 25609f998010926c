import { type StyleProp, type ViewStyle } from 'react-native';

export type WebPageProps = {
  /** An https address; local builds take http too. To try a page again, give the component another `key`. */
  url: string;
  /** What screen readers call the page. */
  title: string;
  style?: StyleProp<ViewStyle>;
  /**
   * Called with texts that the page posts, on phones with `window.ReactNativeWebView.postMessage(text)`, in a
   * browser with `parent.postMessage(text, '*')`. They may close the page, but don't prove that anything
   * was paid: only the server knows that.
   */
  onMessage?: (text: string) => void;
  /** The address of our own server, if the payment leads back to it. Its messages count too. */
  homeUrl?: string;
  /** Called after every page, if there are several. */
  onLoad?: () => void;
  onFail?: () => void;
};
