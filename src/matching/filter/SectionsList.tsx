import { ScrollView, StyleSheet } from 'react-native';
import { across } from '@/foundation/look';
import { height, phoneWidth } from '@/foundation/sizing';
import {
  type ConsultantFilterSelection,
  type FilterItem,
} from '@/foundation/store/slices/consultants-filters';
import { BudgetSection } from './BudgetSection';
import { Section } from './Section';
import { type FilterSection } from './sections';

interface SectionsListProps {
  questions: FilterSection[];
  selectedItems: ConsultantFilterSelection;
  setSelectedItems: (value: string | number[], type: FilterItem) => void;
}

export const SectionsList = ({ questions, selectedItems, setSelectedItems }: SectionsListProps) => (
  <ScrollView style={styles.scroller} contentContainerStyle={styles.list}>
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

const styles = StyleSheet.create({
  scroller: { flex: 1 },
  list: {
    ...phoneWidth,
    paddingHorizontal: across.edge, // The card of a running session lies over the end of the page.
    paddingBottom: height(112),
  },
});
