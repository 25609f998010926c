import { StyleSheet } from 'react-native';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { searchGrayIcon } from '@/ui-kit/icons';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { BAR_HEIGHT } from './header-height';

/** The way back and the way to the search, on the clinic's colour. The title comes in between by itself. */
export function ScreenHeaderComponent({ setShowInput }: { setShowInput: (show: boolean) => void }) {
  const { WhiteBase } = useColors();
  return (
    <AppHeader
      hideBorder
      colorFont={WhiteBase}
      style={styles.bar}
      titleComponent={<></>}
      secondIconComponent={
        <AppPressableIcon
          icon={searchGrayIcon}
          svgProps={{ stroke: WhiteBase }}
          onPress={() => setShowInput(true)}
          touchableProps={{ hitSlop: 12, accessibilityLabel: strings.searchForConsultant }}
        />
      }
    />
  );
}

const styles = StyleSheet.create({
  bar: { height: BAR_HEIGHT, paddingVertical: 0, paddingHorizontal: width(16) },
});
