import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useSyncExternalStore } from 'react';
import { StyleSheet, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { across, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { AppText } from '@/ui-kit/text/AppText';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { Row } from '@/ui-kit/view/Row';
import { Spacer } from '@/ui-kit/view/Spacer';
import { BackComponent } from './BackComponent';

export interface AppHeaderProps {
  title?: string;
  /** Replaces the title. */
  titleComponent?: ReactNode;
  /** Called by the back button instead of going back. */
  action?: () => void;
  customBackIcon?: ReactNode;
  /** Colour of the title and the back arrow. */
  colorFont?: string;
  /** Stands at the end of the header, in the direction of reading. */
  secondIconComponent?: ReactNode;
  secondIcon?: () => ReactNode;
  hideBorder?: boolean;
  onLayout?: ViewProps['onLayout'];
  style?: StyleProp<ViewStyle>;
}

/** The title bar of a stacked screen. */
export function AppHeader(props: AppHeaderProps) {
  const { action, colorFont, hideBorder = false } = props;
  const navigation = useNavigation();
  // The number of screens below can change while another screen is in front.
  const canGoBack = useSyncExternalStore(
    (changed) => navigation.addListener('focus', changed),
    navigation.canGoBack,
    navigation.canGoBack,
  );
  usePageTitle(props.title);

  return (
    <Row
      alignItems="center"
      justifyContent="space-between"
      borderVariant="Gray03"
      onLayout={props.onLayout}
      style={[styles.header, hideBorder ? null : styles.border, props.style]}
    >
      {action || canGoBack ? (
        <BackComponent onPress={action} colorFont={colorFont} customBackIcon={props.customBackIcon} />
      ) : (
        <Spacer width={24} />
      )}
      {props.titleComponent ?? (
        <AppText
          // Screen readers would announce an empty heading.
          accessibilityRole={props.title ? 'header' : undefined}
          aria-level={1}
          look="body"
          strong
          textAlign="center"
          numberOfLines={1}
          style={[styles.title, colorFont ? { color: colorFont } : null]}
        >
          {props.title}
        </AppText>
      )}
      {props.secondIconComponent ?? props.secondIcon?.() ?? <Spacer width={24} />}
    </Row>
  );
}

const styles = StyleSheet.create({
  header: { paddingVertical: down.edge, paddingHorizontal: across.edge },
  border: { borderBottomWidth: 1 },
  // The height is fixed, since the title may have to be loaded first.
  title: {
    flexShrink: 1,
    minHeight: width(32),
    lineHeight: width(32),
    marginHorizontal: across.close,
  },
});
