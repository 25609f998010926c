import { StyleSheet } from 'react-native';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

interface ChooseSlotFooterProps {
  clear: () => void;
  onConfirm: () => void;
}

export function ChooseSlotFooter({ clear, onConfirm }: ChooseSlotFooterProps) {
  return (
    <Row alignItems="center" justifyContent="space-between" style={styles.row}>
      <Touchable onPress={clear} activeOpacity={0.7} hitSlop={14}>
        <AppText variant="RedBase" size={17} weight="500">
          {strings.clear}
        </AppText>
      </Touchable>
      <ActionButton btnText={strings.search} onPress={onConfirm} btnStyle={styles.search} />
    </Row>
  );
}

const styles = StyleSheet.create({
  // Under the calendar, however wide the sheet is.
  row: {
    width: '100%',
    maxWidth: width(414),
    alignSelf: 'center',
    paddingHorizontal: width(16),
    paddingTop: height(12),
    paddingBottom: height(16),
  },
  search: { width: width(183), height: height(56) },
});
