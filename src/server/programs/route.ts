import { useRoute } from '@react-navigation/native';

type OpenedWith = {
  programId?: string;
  programSubscriptionId?: string;
  isFreeConsultants?: boolean;
  quizId?: string;
};

/** What the screen that uses an accessor was opened with. */
export const useOpenedWith = () => (useRoute().params ?? {}) as OpenedWith;
