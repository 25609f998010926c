import { type ReactNode } from 'react';
import { View } from 'react-native';
import { useCustomInsets } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';

interface AppScreenContainerProps {
  children?: ReactNode;
  backgroundColor?: string;
  /** Replaces the room at the phone's lower edge. */
  bottomInsets?: number;
}

/** The outer frame of a screen, clear of the status bar, a running call's bar and the phone's lower edge. */
export function AppScreenContainer({ children, backgroundColor, bottomInsets }: AppScreenContainerProps) {
  const { top, bottom } = useCustomInsets();
  const colors = useColors();
  return (
    <View
      style={{
        flex: 1,
        backgroundColor: backgroundColor ?? colors.WhiteBase,
        paddingTop: top,
        paddingBottom: bottomInsets ?? bottom,
      }}
    >
      {children}
    </View>
  );
}
