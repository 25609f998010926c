import { strings } from '@/foundation/strings';
import {
  changeComments,
  changePosts,
  type CommunityComment,
  removePosts,
  useReportComment,
  useReportCommunityUser,
} from '@/server/community';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { ActionsContent } from './ActionsContent';
import { type MenuState, succeeds, useMenuAction } from './use-menu-action';

/** The menu of somebody else's comment. */
export function MoreCommentAction({ state }: { state: MenuState<CommunityComment> }) {
  const { isRunning, run, windows } = useMenuAction(state);
  return (
    <>
      <Sheet state={state} title={strings.commentMenu} hidesTitle>
        {(comment) =>
          isRunning ? <AppLoading /> : <CommunityCommentActionContentHOC comment={comment} run={run} />
        }
      </Sheet>
      {windows}
    </>
  );
}

interface ContentProps {
  comment: CommunityComment;
  run: ReturnType<typeof useMenuAction<CommunityComment>>['run'];
}

function CommunityCommentActionContentHOC({ comment, run }: ContentProps) {
  const { _id: id, post: postId, communityUser: author } = comment;
  const report = useReportComment();
  const reportAuthor = useReportCommunityUser();

  const onReportComment = () =>
    run(comment, {
      isReport: true,
      request: () => succeeds(report.mutateAsync({ id, body: { post: postId } })),
      onDone() {
        changeComments(['post-comments', postId], (all) => all.filter(({ _id }) => _id !== id));
        changePosts(
          ({ _id }) => _id === postId,
          (post) => ({ ...post, commentsCount: Math.max(0, post.commentsCount - 1) }),
        );
      },
    });
  const onReportPerson = () =>
    run(comment, {
      isReport: true,
      leaves: true,
      request: () => reportAuthor.mutateAsync({ id: author._id, body: { commentId: id, postId } }),
      onDone: () => removePosts(({ communityUser }) => communityUser._id === author._id),
    });

  return (
    <ActionsContent
      author={author.name}
      onReportComment={onReportComment}
      // A specialist may have no profile here. Without an id every specialist would count as this author.
      onReportPerson={author._id ? onReportPerson : undefined}
    />
  );
}
