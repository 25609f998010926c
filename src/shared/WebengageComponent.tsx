import { type StyleProp, type ViewStyle } from 'react-native';

interface WebengageComponentProps {
  screenName:
    'home-page' | 'free-measurements' | 'programs-page' | 'halvio-community' | 'community-categories';
  androidPropertyId: string;
  iosPropertyId: number;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A place where the engagement service may show something. It shows nothing yet, and takes no room. */
export const WebengageComponent = (_place: WebengageComponentProps) => null;
