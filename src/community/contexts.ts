import { defineContext } from '@/foundation/define-context';
import { type CommunityComment, type CommunityPost } from '@/server/community';
import { type JustSent } from './post/use-own-in-sight';

/** What the page of a post hands down to its parts. */
export const [CommunityPostDetailsContext, useCommunityPostDetailsContext] = defineContext<{
  post: CommunityPost;
  /** The comment that the patient is answering. Without one they comment on the post. */
  target?: CommunityComment;
  setTarget: (comment: CommunityComment | undefined) => void;
  /** What the patient has written here last. */
  justSent?: JustSent;
  setJustSent: (sent: JustSent) => void;
  /** Called when the comment that the patient has just written stands in the list. */
  onOwnDrawn: (comment: CommunityComment) => void;
  /** Opens the menu of a comment. */
  onReportComment: (comment: CommunityComment) => void;
  showHalvioPlusModal: () => void;
  /** Tells of it and gives true while the device is offline. */
  displayNoInternetModal: () => boolean;
  showProblem: (text: string) => void;
}>('CommunityPostDetailsContext');
