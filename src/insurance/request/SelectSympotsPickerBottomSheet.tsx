import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, corner, down, tall } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { type InsuranceSymptomRecord, useSymptoms } from '@/server/insurance';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { emptyIcon } from '@/ui-kit/lists/note-icons';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { SearchSheet } from '@/ui-kit/sheets/SearchSheet';
import { type SheetState } from '@/ui-kit/sheets/Sheet';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

interface SymptomsProps {
  /** Marked in the list. */
  selectedItem: InsuranceSymptomRecord | undefined;
  /** Called with a tap: there is nothing to confirm. */
  onConfirm: (symptom: InsuranceSymptomRecord) => void;
}

/** The symptoms that insurers know, to choose one. */
export function SelectSympotsPickerBottomSheet({ state, ...props }: SymptomsProps & { state: SheetState }) {
  return (
    <SearchSheet
      state={state}
      title={strings.Symptoms}
      placeholder={strings.searchSymptoms}
      delay={700}
      maxLength={16}
    >
      {(search) => <Symptoms search={search} {...props} />}
    </SearchSheet>
  );
}

function Symptoms({ search, selectedItem, onConfirm }: SymptomsProps & { search: string }) {
  const symptoms = useSymptoms({ searchName: search });
  return (
    <View {...hiddenFromRecordings} role="radiogroup" aria-label={strings.Symptoms} style={styles.list}>
      <PagedList
        hideIndicator
        pages={symptoms}
        contentContainerStyle={styles.contents}
        placeholder={<LoadingSymptoms />}
        empty={<ListNote icon={emptyIcon} title={strings.noSymptomFound} />}
        renderItem={({ item }) => {
          const isChosen = item._id === selectedItem?._id;
          return (
            <Touchable
              accessibilityRole="radio"
              aria-checked={isChosen}
              activeOpacity={0.7}
              onPress={() => onConfirm(item)}
            >
              <VariantView borderVariant={isChosen ? 'BlueBase' : 'Gray01'} style={styles.symptom}>
                <AppText look="text" strong>
                  {localText(item.name)}
                </AppText>
              </VariantView>
            </Touchable>
          );
        }}
      />
    </View>
  );
}

const LoadingSymptoms = () =>
  Array.from({ length: 5 }, (_, at) => (
    <AppShimmerPlaceholder key={at} width="100%" height={tall.row} style={styles.loading} />
  ));

const styles = StyleSheet.create({
  list: { flex: 1 },
  contents: { paddingTop: down.close },
  symptom: {
    minHeight: tall.row,
    justifyContent: 'center',
    marginBottom: height(16),
    paddingHorizontal: across.edge,
    paddingVertical: down.near,
    borderWidth: 1,
    borderRadius: corner.box,
  },
  loading: { marginBottom: height(16), borderRadius: corner.box },
});
