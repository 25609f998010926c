import { ScrollView, StyleSheet } from 'react-native';
import { across, down } from '@/foundation/look';
import { height, phoneWidth } from '@/foundation/sizing';
import {
  type ConsultantFilterSelection,
  type FilterItem,
} from '@/foundation/store/slices/consultants-filters';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { BudgetSection } from './BudgetSection';
import { Section } from './Section';
import { type FilterSection } from './sections';

interface SectionsListProps {
  questions: FilterSection[];
  selectedItems: ConsultantFilterSelection;
  setSelectedItems: (value: string | number[], type: FilterItem) => void;
}

export function SectionsList({ questions, selectedItems, setSelectedItems }: SectionsListProps) {
  // The card of a running session lies over the end of the page, as high as a tab bar above the edge.
  const sessionCard = useOngoingAppointmentHeight();
  const room = down.far + (sessionCard && sessionCard + height(80));
  return (
    <ScrollView
      style={[styles.scroller, { scrollPaddingBottom: room } as object]}
      contentContainerStyle={[styles.list, { paddingBottom: room }]}
    >
      {questions.map((section) =>
        section.type === 'budget' ? (
          <BudgetSection
            key={section.type}
            title={section.title}
            selectedItems={selectedItems.budget}
            setSelectedItems={setSelectedItems}
          />
        ) : (
          <Section
            key={section.type}
            {...section}
            selectedItems={selectedItems[section.type] ?? ''}
            setSelectedItems={setSelectedItems}
          />
        ),
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  scroller: { flex: 1 },
  list: { ...phoneWidth, paddingHorizontal: across.edge },
});
