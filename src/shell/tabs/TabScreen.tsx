import { useNavigationState, useRoute } from '@react-navigation/native';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type TabLabel } from '@/foundation/navigation/tabs';
import { strings } from '@/foundation/strings';
import { isPhoneApp } from '@/platform/device';
import { covered, skipsCovered } from '@/shell/navigation/covered';
import { ScreenBoundary } from '@/shell/navigation/ScreenBoundary';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';

/**
 * What lies around the screen of each tab. In a browser the tabs lie on top of each other, and the keyboard would go
 * through the covered ones too.
 */
export function TabScreen({ children }: { children: ReactNode }) {
  const { key, name } = useRoute();
  const isChosen = useNavigationState((tabs) => tabs.routes[tabs.index]?.key === key);
  const isCovered = !isPhoneApp && !isChosen;
  usePageTitle(strings[name as TabLabel]);
  return (
    <View
      {...({ inert: isCovered && !skipsCovered() } as object)}
      style={[styles.screen, isCovered && covered]}
    >
      <ScreenBoundary>{children}</ScreenBoundary>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
