import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { across, corner, down, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { type CountForms, countLabel } from '@/foundation/text';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { chevronDownIcon, sortIcon } from '@/ui-kit/icons/arrows';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { SortBottomSheet } from './SortBottomSheet';
import { type useSorting } from './use-sorting';

interface SortHeaderProps extends Pick<ReturnType<typeof useSorting>, 'sort' | 'setSort'> {
  /** How many there are; 0 while that isn't known. */
  total: number;
  /** The first reply is there. */
  isLoaded: boolean;
  forms: CountForms;
}

/** Says how many courses or programs a list has, and changes their order. */
export function SortHeader({ total, isLoaded, forms, ...sorting }: SortHeaderProps) {
  const sheet = useSheet();
  // The number stays the same while the list loads in another order.
  const [lastTotal, setLastTotal] = useState(total);
  if (total && total !== lastTotal) setLastTotal(total);
  if (!isLoaded && !lastTotal) return null;
  return (
    <Row variant="WhiteBase" alignItems="center" justifyContent="space-between" style={styles.header}>
      <AppText look="text" strong>
        {countLabel(total || lastTotal, forms)}
      </AppText>
      <Touchable activeOpacity={0.7} aria-haspopup="dialog" onPress={() => sheet.open()}>
        <Row alignItems="center" borderVariant="Gray01" style={styles.button}>
          <AppIcon icon={sortIcon} size={16} />
          <AppText look="note" strong>
            {strings.courseSort}
          </AppText>
          <AppIcon icon={chevronDownIcon} size={12} />
        </Row>
      </Touchable>
      <SortBottomSheet state={sheet} {...sorting} />
    </Row>
  );
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: across.edge, paddingVertical: down.close },
  button: {
    minHeight: tall.chip,
    paddingHorizontal: across.near,
    gap: across.tight,
    borderWidth: 1,
    borderRadius: corner.round,
  },
});
