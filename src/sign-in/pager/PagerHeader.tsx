import { StyleSheet } from 'react-native';
import { width } from '@/foundation/sizing';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Spacer } from '@/ui-kit/view/Spacer';
import { HEADER_HEIGHT } from './header-height';

/** Lets touches beside the close icon through to the strip beneath, by which the sheet is dragged. */
export function PagerHeader({ title, onClose }: { title?: string; onClose: () => void }) {
  return (
    <Row alignItems="center" justifyContent="space-between" pointerEvents="box-none" style={styles.row}>
      <Spacer width={24} />
      {title ? (
        <AppText accessibilityRole="header" size={17} weight="500" textAlign="center" style={styles.title}>
          {title}
        </AppText>
      ) : null}
      <AppPressableIcon type="close" onPress={onClose} />
    </Row>
  );
}

const styles = StyleSheet.create({
  row: { height: HEADER_HEIGHT, paddingHorizontal: width(16) },
  title: { flexShrink: 1, pointerEvents: 'none' },
});
