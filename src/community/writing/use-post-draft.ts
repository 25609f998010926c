import { type PostPurpose } from '@/server/community';
import { useDraft } from '@/shared/drafts';

/** A post that isn't sent yet. Topic and hashtags are ids. */
type PostDraft = {
  text: string;
  purpose?: PostPurpose;
  topic?: string;
  hashtags: string[];
  /** The rules have been read. */
  hasAgreed?: boolean;
};

export const noPost: PostDraft = {
  text: '',
  purpose: undefined,
  topic: undefined,
  hashtags: [],
  // A post takes the agreement along, so the closing sheet needn't tell it once more.
  hasAgreed: false,
};

export const usePostDraft = () => useDraft('community post', noPost);
