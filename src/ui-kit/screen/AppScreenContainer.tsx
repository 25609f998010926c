import { type ReactNode } from 'react';
import { StatusBar, View } from 'react-native';
import { IsIos } from '@/foundation/constants';
import { useCustomInsets } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';

interface AppScreenContainerProps {
  children?: ReactNode;
  backgroundColor?: string;
  /** Replaces the room left for the home indicator. */
  bottomInsets?: number;
}

/** The outer frame of a screen, clear of the status bar, the ongoing-call bar and the home indicator. */
export function AppScreenContainer({ children, backgroundColor, bottomInsets }: AppScreenContainerProps) {
  const { top, bottom } = useCustomInsets();
  const colors = useColors();
  return (
    <View
      style={{
        flex: 1,
        backgroundColor: backgroundColor ?? colors.WhiteBase,
        paddingTop: top,
        paddingBottom: bottomInsets ?? (IsIos ? bottom : 0),
      }}
    >
      <StatusBar translucent backgroundColor="transparent" />
      {children}
    </View>
  );
}
