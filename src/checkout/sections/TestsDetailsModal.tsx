import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';
import { type LaboratoryPurchase } from '@/shared/purchase';

interface TestsDetailsModalProps extends SheetState {
  ziriduData: Pick<LaboratoryPurchase['ziriduData'], 'package' | 'tests'>;
}

/** Everything that the laboratory will test. A package stands for its tests. */
export function TestsDetailsModal({ ziriduData, ...sheet }: TestsDetailsModalProps) {
  const { package: bundle, tests = [] } = ziriduData;
  const items = bundle?.name
    ? [{ name: bundle.name, price: bundle.price }]
    : tests.map(({ name, originalCost }) => ({ name, price: originalCost }));
  return (
    <Sheet
      state={sheet}
      title={strings.RecordedTests}
      action={<ActionButton btnText={strings.ok} onPress={sheet.onClose} />}
    >
      <View style={styles.list}>
        {items.map(({ name, price }, index) => (
          <VariantView key={index} borderVariant="Gray03" style={styles.item}>
            <AppText look="text">{name}</AppText>
            <AppText look="note" variant="GrayBase">
              {strings.priceInRs(price)}
            </AppText>
          </VariantView>
        ))}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  list: { gap: down.close },
  item: {
    borderWidth: 1,
    borderRadius: corner.box,
    paddingHorizontal: across.edge,
    paddingVertical: down.near,
    gap: down.tight,
  },
});
