import { StyleSheet } from 'react-native';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { BackComponent } from '@/ui-kit/header/BackComponent';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Spacer } from '@/ui-kit/view/Spacer';

export interface ModalHeaderProps {
  onClose: () => void;
  onBack?: (() => void) | false;
  title?: string;
  /** The page of the host's flow; page 10 has no title. */
  page?: number;
}

/** The header row of a sheet: back, title, close. */
export function ModalHeader({ onClose, onBack, title, page = 0 }: ModalHeaderProps) {
  const isHidden = page === 10;
  return (
    <Row alignItems="center" justifyContent="space-between" style={styles.row}>
      {onBack ? <BackComponent colorFont="#0A1326" onPress={onBack} /> : <Spacer width={24} />}
      <AppText
        accessibilityRole="header"
        aria-hidden={isHidden}
        size={17}
        weight="500"
        textAlign="center"
        style={[styles.title, isHidden && styles.hidden]}
      >
        {title || strings.instantAppointment}
      </AppText>
      <AppPressableIcon type="close" onPress={onClose} />
    </Row>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: height(24), marginVertical: height(8), paddingHorizontal: width(16) },
  title: { flexShrink: 1 },
  hidden: { opacity: 0 },
});
