import { useRef, useState } from 'react';
import { rememberPlace } from '@/foundation/here';
import { navigate } from '@/foundation/navigation';
import { type AudioItem } from '@/foundation/store/slices/audio';
import { type LocalizedText } from '@/foundation/store/types';
import { getAppointmentById } from '@/server/appointments';
import { openSessionDetails } from '@/shared/sessions/open';
import { playTrack } from '../audio/play-track';

/** What a stage of a program holds: a session, a quiz or a meditation. */
export type MilestoneItem =
  | { kind: 'appointment'; appointmentId: string }
  | { kind: 'quizzes'; quizId: string; mileStoneId: string }
  | { kind: 'meditation'; audioItem: AudioItem };

/** The program that it belongs to, as the patient has joined it. */
export type JoinedProgram = {
  programSubscriptionId: string;
  consultantId?: string;
  program: { id: string; name: LocalizedText; price?: number };
};

/** Opens what a stage holds. If several sessions are pressed, only the last one opens. */
export function useMilestoneItems() {
  const [showErrorModal, setShowErrorModal] = useState(false);
  const [openingId, setOpeningId] = useState<string>();
  const latest = useRef<string>(undefined);

  const turnTo = (appointmentId: string | undefined) => {
    latest.current = appointmentId;
    setOpeningId(appointmentId);
  };
  const openSession = async (appointmentId: string) => {
    if (latest.current === appointmentId) return;
    turnTo(appointmentId);
    const isStillHere = rememberPlace();
    const isWanted = () => latest.current === appointmentId && isStillHere();
    try {
      const appointment = await getAppointmentById(appointmentId);
      if (isWanted()) openSessionDetails(appointment);
    } catch {
      if (isWanted()) setShowErrorModal(true);
    } finally {
      if (latest.current === appointmentId) turnTo(undefined);
    }
  };

  const onMileStonePress = (item: MilestoneItem, { consultantId, ...joined }: JoinedProgram) => {
    if (item.kind === 'appointment') return void openSession(item.appointmentId);
    // A session that is still on its way must not open over what was pressed after it.
    turnTo(undefined);
    if (item.kind === 'meditation') return playTrack({ audioItem: item.audioItem, ...joined });
    const { quizId, mileStoneId } = item;
    const { programSubscriptionId } = joined;
    navigate('program-questions', { quizId, programSubscriptionId, consultantId, mileStoneId });
  };
  return {
    onMileStonePress,
    /** The session whose page is about to open. */
    openingId,
    /** Opens when a session couldn't be loaded. */
    showErrorModal,
    setShowErrorModal,
  };
}
