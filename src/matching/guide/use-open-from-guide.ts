import { useAppDispatch } from '@/foundation/store';
import { setAppointmentTag } from '@/foundation/store/slices/appointment-tag';
import { useOpenProfile } from '@/shared/consultant-card/use-open-profile';

interface OpeningFromGuide {
  consultantId: string;
  /** Their booking has been named already. */
  isFromSessionsFlowB: boolean;
  onFetched?: () => void;
  onFailure: () => void;
}

/** Opens the profile of a suggested consultant, where booking goes on. */
export function useOpenFromGuide({ consultantId, isFromSessionsFlowB, ...told }: OpeningFromGuide) {
  const dispatch = useAppDispatch();
  const { isOpening, open } = useOpenProfile({
    consultantId,
    isBookAgain: true,
    onFetched: told.onFetched,
    setShowErrorModal: told.onFailure,
  });
  return {
    isOpening,
    open() {
      if (!isFromSessionsFlowB) dispatch(setAppointmentTag({ appointmentTag: 'FLOW_A' }));
      void open();
    },
  };
}
