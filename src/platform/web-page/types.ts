import { type StyleProp, type ViewStyle } from 'react-native';

export type WebPageProps = {
  /** An https address; local builds take http too. To try a page again, give the component another `key`. */
  url: string;
  /** What screen readers call the page. */
  title: string;
  style?: StyleProp<ViewStyle>;
  /**
   * Texts that the page posts, taken from the address's own origin only. They may close the page; whether something
   * was paid, the server alone knows.
   */
  onMessage?: (text: string) => void;
  /** Comes after every page of a longer way. */
  onLoad?: () => void;
  onFail?: () => void;
};
