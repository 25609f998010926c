import { useRoute } from '@react-navigation/native';

type OpenedWith = {
  id?: string;
  consultantId?: string;
  isFreeConsultants?: boolean;
  storyId?: string;
  /** "story" or "highlight" */
  type?: string;
  pageNumber?: number;
};

/** What the screen that uses an accessor was opened with. */
export const useOpenedWith = () => (useRoute().params ?? {}) as OpenedWith;
