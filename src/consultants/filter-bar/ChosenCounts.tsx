import { StyleSheet } from 'react-native';
import { ZoomIn, ZoomOut } from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { corner } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { type ConsultantFilterSelection } from '@/foundation/store/slices/consultants-filters';
import { AppText } from '@/ui-kit/text/AppText';
import { AnimatedVariantView } from '@/ui-kit/view/AnimatedVariantView';
import { VariantView } from '@/ui-kit/view/VariantView';

/** Two chosen feelings are one kind of filter. */
const countKinds = (selection: ConsultantFilterSelection) =>
  Object.values(selection).filter((chosen) => (Array.isArray(chosen) ? chosen.length > 0 : chosen)).length;

/** The red number at the corner of the filter chip. */
export function ChosenKinds() {
  const rtl = useRtl();
  const count = useAppSelector(({ consultantsFilters }) => countKinds(consultantsFilters.selectedItems));
  if (!count) return null;
  return (
    <AnimatedVariantView
      key={count}
      entering={ZoomIn.springify()}
      exiting={ZoomOut}
      variant="RedBase"
      style={[styles.badge, rtl ? { left: -width(4) } : { right: -width(4) }]}
    >
      <AppText look="badge" size={10} variant="WhiteBase">
        {count}
      </AppText>
    </AnimatedVariantView>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: -width(6),
    minWidth: width(16),
    height: width(16),
    borderRadius: corner.round,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});

/** How many filter values are chosen, at the corner of its parent. */
export function SelectedItemsCount() {
  const count = useAppSelector((state) => state.consultantsFilters.selectedItemsCount);
  if (!count) return null;
  return (
    <VariantView variant="BlackBase" style={countStyles.badge}>
      <AppText look="badge" variant="WhiteBase">
        {count}
      </AppText>
    </VariantView>
  );
}

const countStyles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    minWidth: width(17),
    minHeight: width(17),
    borderRadius: corner.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
