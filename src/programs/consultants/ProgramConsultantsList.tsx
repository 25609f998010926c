/*
 * Lays out the choice of a consultant: the search field, the cards as a paged list and a bar with
 * the button that goes on. It keeps no state. The screen around it owns the rows, the typed name
 * and the chosen id, and learns of typing and presses through the callbacks, so the search may run
 * on the server or over loaded rows.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, down, lift } from '@/foundation/look';
import { phoneWidth } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { useFreshTimes } from '@/server/query';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { emptyIcon } from '@/ui-kit/lists/note-icons';
import { PagedList, type Pages } from '@/ui-kit/lists/PagedList';
import { ProgramConsultantCard } from './ProgramConsultantCard';
import { ProgramConsultantsHeader } from './ProgramConsultantsHeader';
import { type ConsultantChoice } from './shown-consultant';
import { ShimmerConsultantCards } from './ShimmerConsultantCards';

interface ProgramConsultantsListProps {
  /** The consultants who match the text of the search. */
  list: Pages<ConsultantChoice> & { dataUpdatedAt: number };
  /**
   * The text as typed, which fills the field. It also decides which note an empty list shows.
   */
  name: string;
  search: (name: string) => void;
  /** Shown in place of the rows when there is nobody at all, whatever the search. */
  empty: ReactNode;
  chosenId: string | undefined;
  onPress: (choice: ConsultantChoice) => void;
  onContinue: () => void;
  /**
   * Left out by a caller whose continue button has nothing to wait for.
   */
  isBusy?: boolean;
}

/** Specialists of whom the patient chooses one, and goes on. */
export function ProgramConsultantsList(props: ProgramConsultantsListProps) {
  const { list, name, search, empty, chosenId, onPress, onContinue, isBusy } = props;
  const { WhiteBase } = useColors();
  useFreshTimes(list);
  // The bar needs rows, so it goes away when a search finds nobody. The button looks at chosenId
  // alone: a consultant whom the search has hidden stays chosen for as long as the screen keeps
  // the id.
  return (
    <View style={styles.screen}>
      <ProgramConsultantsHeader name={name} search={search} />
      <PagedList
        inColumns
        pages={list}
        keyExtractor={({ consultant }) => consultant._id}
        renderItem={({ item }) => (
          <ProgramConsultantCard
            consultant={item.consultant}
            isChosen={item.consultant._id === chosenId}
            onPress={() => onPress(item)}
          />
        )}
        lineStyle={styles.line}
        placeholder={<ShimmerConsultantCards />}
        empty={
          name ? (
            <ListNote icon={emptyIcon} title={strings.noSearchResult} hint={strings.emptyConsultantsHint} />
          ) : (
            empty
          )
        }
        style={styles.screen}
      />
      {list.data?.length ? (
        <View style={[lift.bar, { backgroundColor: WhiteBase }]}>
          <View style={styles.footer}>
            <ActionButton
              btnText={strings.continue}
              enabled={Boolean(chosenId)}
              isLoading={isBusy}
              onPress={onContinue}
            />
          </View>
        </View>
      ) : null}
    </View>
  );
}

/**
 * With flex in both places, the list takes the height that the field and the bar leave over.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  line: { paddingHorizontal: across.edge, paddingBottom: down.edge },
  footer: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.edge },
});
