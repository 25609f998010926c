/*
 * Shows the catalogue of programs as a screen with list tabs. The screen runs the query of each
 * list itself and hands both down through ProgramsContext under the names of the tabs. The
 * component of a tab takes its pages from that context and reports an event when its list comes to
 * the front.
 */
import { type ReactNode } from 'react';
import { report } from '@/foundation/analytics';
import { programEvents } from '@/foundation/analytics/events/programs';
import { useNoLoginUser } from '@/foundation/here';
import { useWhenInFront } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { usePrograms } from '@/server/programs';
import { ListTabsScreen } from '@/shared/list-tabs/ListTabs';
import { ProgramCardList } from '@/shared/program-card/ProgramCardList';
import { WebengageComponent } from '@/shared/WebengageComponent';
import { ProgramsContext, useProgramsContext } from '../contexts';

interface ProgramsScreenProps {
  /** In place of the header with the way back. */
  header?: ReactNode;
}

/** All programs that there are and those that the patient has joined. Guests see the first list alone. */
export default function ProgramsScreen({ header }: ProgramsScreenProps) {
  const isGuest = useNoLoginUser();
  // Hooks may not depend on a condition, so both run for guests too. The keys repeat the tab names
  // below.
  const lists = { 'new-programs': usePrograms(false), 'joined-programs': usePrograms(true) };
  const all = { name: 'new-programs', title: strings.allPrograms, list: <NewPrograms /> };
  // For a guest this element is never passed to the tabs, so JoinedPrograms doesn't mount and
  // reports nothing.
  const joined = { name: 'joined-programs', title: strings.myPrograms3, list: <JoinedPrograms /> };
  return (
    <ProgramsContext value={lists}>
      <ListTabsScreen title={strings.programs} header={header} tabs={isGuest ? [all] : [all, joined]} />
    </ProgramsContext>
  );
}

function NewPrograms() {
  // Both lists report the same event; only isMyProgram tells them apart.
  useWhenInFront(() => report(programEvents.listSeen, { isMyProgram: false }));
  const place = <WebengageComponent screenName="programs-page" androidPropertyId="6" iosPropertyId={6} />;
  return <ProgramCardList pages={useProgramsContext()} kind="all" head={place} />;
}

function JoinedPrograms() {
  useWhenInFront(() => report(programEvents.listSeen, { isMyProgram: true }));
  return <ProgramCardList pages={useProgramsContext()} kind="joined" />;
}
