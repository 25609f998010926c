import { useRouteParams } from '@/foundation/navigation/hooks';
import { ProgramConsultantsHOC } from '@/programs/consultants';
import { ConsultantProfileComponent } from './ConsultantProfileComponent';
import { ConsultantProfileHOC } from './ConsultantProfileHOC';

/**
 * A link or a push can show another consultant in the open screen, or another appointment that moves here: nothing
 * chosen before may stay.
 */
export default function ConsultantProfileScreen() {
  const { id, consultantId = id, appointmentId } = useRouteParams<'consultant-profile'>();
  return (
    <ProgramConsultantsHOC key={`${consultantId} ${appointmentId}`}>
      <ConsultantProfileHOC>
        <ConsultantProfileComponent />
      </ConsultantProfileHOC>
    </ProgramConsultantsHOC>
  );
}
