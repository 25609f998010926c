/*
 * Lists a company's consultants, searches them by name and books a session in a sheet over the
 * list. The choice and the booking live in the context that ProgramConsultantsHOC provides, while
 * the text of the search is local. Pressing a row sets the consultant there, and the continue
 * button raises the flag for the booking. A shared value ties the sheet to the page behind it.
 */
import { useState } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { report } from '@/foundation/analytics';
import { consultantEvents } from '@/foundation/analytics/events/consultants';
import { useAfter } from '@/foundation/here';
import { useLang } from '@/foundation/language';
import { strings } from '@/foundation/strings';
import { useFindConsultantsCompany } from '@/server/consultants';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { emptyIcon } from '@/ui-kit/lists/note-icons';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { ProgramConsultantsList } from './ProgramConsultantsList';
import { useProgramConsultantsContext } from './program-consultants-context';
import { ProgramConsultantsHOC } from './ProgramConsultantsHOC';
import { ProgramReservationModal } from './ProgramReservationModal';

/** The specialists for whom a company pays. A session is booked right here. */
export default function ConsultantCompanyHOC({ companyId }: { companyId: string }) {
  // Another companyId changes the key and remounts everything below, so a name typed for one
  // company isn't searched for in the next.
  return (
    <ProgramConsultantsHOC key={companyId}>
      <ProgramCompanyConsultant />
    </ProgramConsultantsHOC>
  );
}

/** Milliseconds without a key press before the search starts. */
const SETTLED = 700;

function ProgramCompanyConsultant() {
  const { consultant, setSelectedConsultant, setShowBookingModal } = useProgramConsultantsContext();
  const sheet = useSharedValue(0);
  // The field shows name at once, while the query gets wanted, trimmed, after the pause. Typing
  // "sam" with 200 ms between the keys searches once for "sam", and not for "s" or "sa" first.
  const [name, setName] = useState('');
  const [wanted, setWanted] = useState('');
  useAfter(SETTLED, () => setWanted(name.trim()), [name]);
  const list = useFindConsultantsCompany({ enabled: true, lang: useLang(), search: wanted });
  // Clearing the field changes the search like any other edit, but isn't reported.
  const search = (text: string) => {
    setName(text);
    if (text) report(consultantEvents.searched, { text });
  };

  // The sheet stands beside RecedingPage and not in it, or it would recede together with the page.
  return (
    <>
      <RecedingPage behind={sheet}>
        <AppScreenContainer>
          <AppHeader title={strings.consultants} />
          <ProgramConsultantsList
            list={list}
            name={name}
            search={search}
            empty={
              <ListNote
                icon={emptyIcon}
                title={strings.noCompanyConsultants}
                hint={strings.noCompanyConsultantsHint}
              />
            }
            chosenId={consultant?._id}
            onPress={({ consultant: pressed }) =>
              setSelectedConsultant(pressed._id === consultant?._id ? undefined : pressed)
            }
            onContinue={() => setShowBookingModal(true)}
          />
        </AppScreenContainer>
      </RecedingPage>
      <ProgramReservationModal translateY={sheet} />
    </>
  );
}
