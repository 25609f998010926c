import { StyleSheet } from 'react-native';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { type ProgramCardItem, usePrograms } from '@/server/programs';
import { ListTabsScreen, TABS_ROOM } from '@/shared/list-tabs/ListTabs';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { emptyIcon } from '@/ui-kit/lists/note-icons';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { AudioComponentContainer } from '../audio/AudioComponentContainer';
import { MyProgramsContext, useMyProgramsContext } from '../contexts';
import { useMilestoneItems } from '../milestones/use-milestone-items';
import { MyProgramCard } from './MyProgramCard';

/** The programs that the patient has joined, with all that their stages hold. */
export default function MyProgramsScreen() {
  const lists = { 'upcoming-programs': usePrograms(true, false), 'closed-programs': usePrograms(true, true) };
  const items = useMilestoneItems();
  const { showErrorModal, setShowErrorModal } = items;
  const tabs = [
    {
      name: 'upcoming-programs',
      title: strings.ongoing,
      list: <MyProgramsTabScreen empty={strings.noUpcomingProgramsAvailable} />,
    },
    {
      name: 'closed-programs',
      title: strings.ended,
      list: <MyProgramsTabScreen empty={strings.noClosedProgramsAvailable} />,
    },
  ];
  return (
    <MyProgramsContext value={{ ...lists, ...items }}>
      <ListTabsScreen title={strings.programs} tabs={tabs}>
        <AudioComponentContainer />
      </ListTabsScreen>
      <ErrorWindow
        state={{ show: showErrorModal, onClose: () => setShowErrorModal(false) }}
        message={strings.someThingWentWrong}
      />
    </MyProgramsContext>
  );
}

const drawProgram = ({ item }: { item: ProgramCardItem }) => <MyProgramCard item={item} />;

const MyProgramsTabScreen = ({ empty }: { empty: string }) => (
  <PagedList
    pages={useMyProgramsContext()}
    renderItem={drawProgram}
    lineStyle={styles.line}
    empty={<ListNote icon={emptyIcon} title={empty} />}
    problem={{ title: strings.loadingProgramsError }}
    hideIndicator
    room={TABS_ROOM}
    contentContainerStyle={styles.list}
  />
);

const styles = StyleSheet.create({
  list: { paddingHorizontal: across.edge, paddingTop: down.edge },
  line: { marginBottom: down.edge },
});
