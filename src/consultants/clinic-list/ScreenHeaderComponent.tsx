import { StyleSheet } from 'react-native';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { searchGrayIcon } from '@/ui-kit/icons';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { BAR_HEIGHT } from './header-height';

interface ScreenHeaderComponentProps {
  /** The name that the list searches for. */
  name: string;
  setShowInput: (show: boolean) => void;
}

/** The way back and the way to the search, on the clinic's colour. The title comes in between by itself. */
export function ScreenHeaderComponent({ name, setShowInput }: ScreenHeaderComponentProps) {
  const { WhiteBase, BlackBase } = useColors();
  // The field is out of sight while the list keeps to its name.
  const label = name ? `${strings.searchForConsultant}: ${name}` : strings.searchForConsultant;
  return (
    <AppHeader
      hideBorder
      colorFont={WhiteBase}
      style={styles.bar}
      titleComponent={<></>}
      secondIconComponent={
        <AppPressableIcon
          icon={searchGrayIcon}
          svgProps={{ stroke: name ? BlackBase : WhiteBase }}
          onPress={() => setShowInput(true)}
          touchableProps={{
            hitSlop: 6,
            accessibilityLabel: label,
            style: [styles.search, name ? { backgroundColor: WhiteBase } : null],
          }}
        />
      }
    />
  );
}

const styles = StyleSheet.create({
  bar: { height: BAR_HEIGHT, paddingVertical: 0, paddingHorizontal: width(16) },
  // The disc reaches into the margin, so that the icon stays where it is.
  search: { padding: width(6), margin: -width(6), borderRadius: width(18) },
});
