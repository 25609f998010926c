/*
 * Leads to one of two lists, depending on companyId. A company's list is loaded on demand and
 * takes the booking itself. The other list serves programs and free sessions: it takes its rows
 * from one of two queries, filters them by name on the device and keeps the chosen consultant in
 * state. Its continue button opens that consultant's profile, with the remaining parameters of the
 * route passed along.
 */
import { useState } from 'react';
import { lazy } from '@/foundation/lazy';
import { across, down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { hasWords } from '@/foundation/text';
import { useFreeConsultants } from '@/server/consultants';
import { useProgramConsultants } from '@/server/programs';
import { extendResult } from '@/server/query';
import { useOpenProfile } from '@/shared/consultant-card/use-open-profile';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { emptyIcon } from '@/ui-kit/lists/note-icons';
import { type Pages } from '@/ui-kit/lists/PagedList';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { ProgramConsultantsList } from './ProgramConsultantsList';
import { type ConsultantChoice, hasAvailableSeats, type ShownConsultant } from './shown-consultant';

/** Loaded later, since few screens lead to a company's list. */
const ConsultantCompanyHOC = lazy(() => import('./ConsultantCompanyHOC'));

/** Offers the consultants for a program, for a free session, or for one that a company pays for. */
export default function ProgramConsultantsScreen() {
  // Each branch is a component of its own, so the queries for programs and free sessions don't run
  // for a company.
  const { companyId } = useRouteParams<'program-consultants'>();
  return companyId ? <ConsultantCompanyHOC companyId={companyId} /> : <ProgramConsultants />;
}

/** Only chooses a consultant. The booking itself begins on their profile. */
function ProgramConsultants() {
  // What stays in route is spread into the call that opens the profile. There program is set after
  // the spread and so replaces one from the route: only the id goes on, or undefined for a session
  // outside a program.
  const { programId, programDuration, ...route } = useRouteParams<'program-consultants'>();
  const { isFreeConsultants } = route;
  // Both hooks have to run on every render. The flag is given to each of them, and also picks the
  // result that is shown.
  const ofProgram = useProgramConsultants({ programId, isFreeConsultants });
  const free = useFreeConsultants(Boolean(isFreeConsultants));
  const [name, search] = useState('');
  const list = withName(isFreeConsultants ? free : ofProgram, name);

  // Holds the consultant and not just the id, because the profile is opened with the record. Until
  // there is one, the continue button is disabled, so open isn't called.
  const [selectedConsultant, setSelectedConsultant] = useState<ShownConsultant>();
  const problem = useSheet<string>();
  const { open, isOpening } = useOpenProfile({
    ...route,
    consultantId: selectedConsultant?._id ?? '',
    fromProgram: selectedConsultant,
    programDuration,
    program: programId ? { _id: programId } : undefined,
    setShowErrorModal: () => problem.open(strings.errorWhenLoadingConsultant),
  });
  const choose = (choice: ConsultantChoice) => {
    // Somebody without free seats can't become the choice, and whoever was chosen before stays so.
    if (!hasAvailableSeats(choice)) return problem.open(strings.noSeatsAvailableForConsultant);
    // A second press takes the choice back. Pressing A, B and B again leaves nobody chosen: B
    // replaces A and is then cleared.
    const isChosen = choice.consultant._id === selectedConsultant?._id;
    setSelectedConsultant(isChosen ? undefined : choice.consultant);
  };

  return (
    <AppScreenContainer>
      <AppHeader title={strings.consultants} />
      <ProgramConsultantsList
        list={list}
        name={name}
        search={search}
        empty={isFreeConsultants ? <NoFreeConsultants /> : noProgramConsultants()}
        chosenId={selectedConsultant?._id}
        onPress={choose}
        onContinue={() => void open()}
        isBusy={isOpening}
      />
      <ErrorWindow state={problem} />
    </AppScreenContainer>
  );
}

/** Always filters all rows, so that a corrected typing mistake brings consultants back. */
function withName<List extends Pages<ConsultantChoice>>(all: List, name: string) {
  // Blanks alone count as no search and leave the rows as they are, and a blank typed after a name
  // doesn't matter.
  const wanted = name.trim();
  const isMeant = ({ consultant }: ConsultantChoice) => hasWords(consultant.name, wanted);
  return extendResult(all, {
    // The rows are filtered when data is read. Before the first answer data stays undefined, even
    // with a name typed, so that loading isn't mistaken for a search without a result.
    get data() {
      return wanted ? all.data?.filter(isMeant) : all.data;
    },
  });
}

const noProgramConsultants = () => (
  <ListNote icon={emptyIcon} title={strings.noProgramConsultants} hint={strings.noProgramConsultantsHint} />
);

/**
 * Unlike the note for a program, this one offers a way on, to the screen with all consultants.
 */
const NoFreeConsultants = () => (
  <ListNote icon={emptyIcon} title={strings.noFreeConsultants} hint={strings.noFreeConsultantsHint}>
    <ActionButton
      kind="secondary"
      btnText={strings.viewAllConsultants}
      btnStyle={buttonStyle}
      onPress={() => navigate('new-consultants-screen')}
    />
  </ListNote>
);

/**
 * May stand below its use, since it is read only when the note is drawn, after the module has been
 * evaluated.
 */
const buttonStyle = { marginTop: down.apart, paddingHorizontal: across.far };
