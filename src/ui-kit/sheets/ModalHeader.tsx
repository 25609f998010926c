import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { BackComponent } from '@/ui-kit/header/BackComponent';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

export interface ModalHeaderProps {
  onClose: () => void;
  onBack?: (() => void) | false;
  title?: string;
  /** The page of the host's flow; page 10 has no title. */
  page?: number;
}

/** The header row of a sheet: back, title, close. */
export function ModalHeader({ onClose, onBack, title, page = 0 }: ModalHeaderProps) {
  return (
    <HeaderRow
      back={onBack ? <BackComponent colorFont="#0A1326" onPress={onBack} /> : null}
      title={title || strings.instantAppointment}
      isTitleHidden={page === 10}
      onClose={onClose}
      style={styles.apart}
    />
  );
}

interface HeaderRowProps {
  back: ReactNode;
  title?: string;
  isTitleHidden?: boolean;
  onClose?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The title stays in the middle, whatever stands at the ends. */
export function HeaderRow({ back, title, isTitleHidden, onClose, style }: HeaderRowProps) {
  return (
    <Row alignItems="center" style={[styles.row, style]}>
      <View style={styles.end}>{back}</View>
      <AppText
        accessibilityRole="header"
        aria-hidden={isTitleHidden || !title}
        size={17}
        weight="500"
        textAlign="center"
        style={[styles.title, isTitleHidden && styles.hidden]}
      >
        {title}
      </AppText>
      <View style={styles.end}>{onClose ? <AppPressableIcon type="close" onPress={onClose} /> : null}</View>
    </Row>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: height(24), paddingHorizontal: width(16) },
  apart: { marginVertical: height(8) },
  end: { width: width(24), alignItems: 'center' },
  title: { flex: 1 },
  hidden: { opacity: 0 },
});
