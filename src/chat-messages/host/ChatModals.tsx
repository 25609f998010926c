import { type SharedValue } from 'react-native-reanimated';

/** How far each tall sheet is open, for the page behind it. */
export type ChatSheetOffsets = Record<
  | 'translateYRateModal'
  | 'translateYImageModal'
  | 'translateYMediaModal'
  | 'translateYCaseStudyModal'
  | 'translateYPrescriptionModal'
  | 'translateYRateProgramModal'
  | 'translateYTreatmentPlanDetailsModal',
  SharedValue<number>
>;

interface ChatModalsProps extends ChatSheetOffsets {
  showMediaModal: boolean;
  setShowMediaModal: (show: boolean) => void;
}

export function ChatModals(_props: ChatModalsProps) {
  return null;
}
