import { Image } from 'react-native';
import { useUserId } from '@/foundation/here';
import { shareLink } from '@/foundation/share-links';
import { strings } from '@/foundation/strings';
import { isIos } from '@/platform/device';
import {
  type CommunityPost,
  removePosts,
  useCommunityUser,
  useDeleteMyPost,
  useHidePost,
  useReportPost,
} from '@/server/community';
import { isGone } from '@/server/failures';
import { useSharing } from '@/ui-kit/rows/CopyButton';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { ActionsContent } from './ActionsContent';
import { type MenuState, succeeds, useMenuAction } from './use-menu-action';

interface MoreActionProps {
  /** Of `useSheet<CommunityPost>()`, opened with the post. */
  state: MenuState<CommunityPost>;
  /** Among the patient's own posts, which can be deleted there. */
  myProfile?: boolean;
  /** On the post's own page, which goes when the post does. */
  isPostDetails?: boolean;
}

/** The menu of a post, with all that follows from it. */
export function MoreAction({ state, myProfile = false, isPostDetails = false }: MoreActionProps) {
  const { isRunning, run, windows } = useMenuAction(state);
  return (
    <>
      <Sheet state={state} title={strings.postMenu} hidesTitle>
        {(post) =>
          isRunning ? (
            <AppLoading />
          ) : (
            <CommunityActionContentHOC {...{ post, myProfile, isPostDetails }} run={run} />
          )
        }
      </Sheet>
      {windows}
    </>
  );
}

interface ContentProps extends Required<Pick<MoreActionProps, 'myProfile' | 'isPostDetails'>> {
  post: CommunityPost;
  run: ReturnType<typeof useMenuAction<CommunityPost>>['run'];
}

function CommunityActionContentHOC({ post, myProfile, isPostDetails, run }: ContentProps) {
  const { _id: id, communityUser: author } = post;
  const { data: member } = useCommunityUser();
  const isOwn = post.patient === useUserId();
  const [isCopied, give] = useSharing();
  const hide = useHidePost();
  const report = useReportPost();
  const remove = useDeleteMyPost();

  const mayReport = !isOwn && !author.isAdmin && !post.consultant && !member?.blocked && !member?.reported;
  const done = { onDone: () => removePosts(({ _id }) => _id === id), leaves: isPostDetails };
  const deletePost = () =>
    succeeds(remove.mutateAsync({ id })).catch((failure: unknown) => {
      // Another device was faster, or the first reply got lost.
      if (!isGone(failure)) throw failure;
    });
  return (
    <ActionsContent
      isCopied={isCopied}
      onSharePost={() =>
        void give({
          text: sharedWords(post),
          link: shareLink(`halvio/post/${post.postNumber}`),
          file: logo(),
        })
      }
      onHidePost={
        myProfile || author.isAdmin
          ? undefined
          : () => run(post, { ...done, request: () => succeeds(hide.mutateAsync({ id })) })
      }
      onReport={
        mayReport
          ? () => run(post, { ...done, isReport: true, request: () => succeeds(report.mutateAsync({ id })) })
          : undefined
      }
      onDelete={myProfile ? () => run(post, { ...done, request: deletePost }) : undefined}
    />
  );
}

const LOGO = require('@/assets/app-icon/icon.png') as number;

/** Android takes either words or a picture, and a browser that shares nothing would save it among the downloads. */
const logo = () =>
  isIos ? { uri: Image.resolveAssetSource(LOGO).uri, name: 'halvio.png', mimeType: 'image/png' } : undefined;

/** The first nine words, and whose app it is. */
export const sharedWords = ({ text }: Pick<CommunityPost, 'text'>) =>
  `${text.split(' ').slice(0, 9).join(' ')}... by @halvioapp`;
