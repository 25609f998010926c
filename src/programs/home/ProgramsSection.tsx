import { type ReactNode } from 'react';
import { report } from '@/foundation/analytics';
import { programEvents } from '@/foundation/analytics/events/programs';
import { useWhenInFront } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { useNoLoginUser } from '@/server/account';
import { type HomeSectionProps } from '@/shared/home-section';
import { ListTabs } from '@/shared/list-tabs/ListTabs';
import { ProgramsList } from './ProgramsList';

/** Programs on the home. A guest has joined none, and needs no tabs. */
export default function ProgramsSection(place: HomeSectionProps) {
  if (useNoLoginUser()) return <ProgramsList {...place} />;
  return (
    <ListTabs
      hasLongTitles
      bottomRoom={place.bottomRoom}
      tabs={[
        {
          name: 'new-programs',
          title: strings.allPrograms,
          list: (
            <Reported>
              <ProgramsList {...place} />
            </Reported>
          ),
        },
        {
          name: 'joined-programs',
          title: strings.myPrograms3,
          list: (
            <Reported isMyProgram>
              <ProgramsList isMyProgram {...place} />
            </Reported>
          ),
        },
      ]}
    />
  );
}

interface ReportedProps {
  isMyProgram?: boolean;
  children: ReactNode;
}

/** Statistics count every look at one of the lists. */
function Reported({ isMyProgram = false, children }: ReportedProps) {
  useWhenInFront(() => report(programEvents.listSeen, { isMyProgram }));
  return children;
}
