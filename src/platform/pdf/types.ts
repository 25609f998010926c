import { type StyleProp, type ViewStyle } from 'react-native';
import { type LocalFile } from '../files';

export interface PdfViewProps {
  /** A file that `download` gave, or one that comes with the app: `require('./certificate.pdf')`. */
  document: Pick<LocalFile, 'uri'> | number;
  /** What screen readers call it. */
  title: string;
  /** Stands there until the first page can be seen, such as the kit's `AppLoading`. */
  waiting: React.ReactNode;
  /** Called when no page can be shown: the file is damaged, locked, or can't be read. */
  onFail?: () => void;
  style?: StyleProp<ViewStyle>;
}

export interface PagesProps {
  uri: string;
  onLoad: () => void;
  onFail: () => void;
}
