import { StyleSheet } from 'react-native';
import { width } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';

/** How many filter values are chosen, at the corner of its parent. */
export function SelectedItemsCount() {
  const count = useAppSelector((state) => state.consultantsFilters.selectedItemsCount);
  if (!count) return null;
  return (
    <VariantView variant="BlackBase" style={styles.badge}>
      <AppText size={11} variant="WhiteBase">
        {count}
      </AppText>
    </VariantView>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    minWidth: width(17),
    minHeight: width(17),
    borderRadius: width(8.5),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
