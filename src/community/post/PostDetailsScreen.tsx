import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { patientId } from '@/foundation/here';
import { across, corner, down } from '@/foundation/look';
import { useRemoveScreen, useRouteParams, useWhenInFront } from '@/foundation/navigation/hooks';
import { useCommunitySelector } from '@/foundation/store/slices/community';
import { strings } from '@/foundation/strings';
import {
  type CommunityComment,
  type CommunityPost,
  type PostSort,
  resetPostNotificationsApi,
  useGetCommunityPosts,
  useGetPostById,
  useGetPostByNumber,
  useGetPostComments,
} from '@/server/community';
import { isGone } from '@/server/failures';
import { extendResult } from '@/server/query';
import { pageWidth } from '@/shared/page-width';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { noCommentsIcon, repliesNoteIcon } from '@/ui-kit/icons/community';
import { moreDots } from '@/ui-kit/icons/marks';
import { type ListHandle } from '@/ui-kit/lists/list-types';
import { PagedList, type Pages } from '@/ui-kit/lists/PagedList';
import { AboveKeyboard } from '@/ui-kit/screen/AboveKeyboard';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { PageHeading } from '@/ui-kit/screen/PageHeading';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { NoInternetModal } from '@/ui-kit/sheets/NoInternetModal';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { MoreAction } from '../actions/MoreAction';
import { MoreCommentAction } from '../actions/MoreCommentAction';
import { CommunityPostDetailsContext } from '../contexts';
import { CommunityPostCard, LoadingCommunityPostCard } from '../feed/CommunityPostCard';
import { PostSheets, usePostSheets } from '../feed/PostSheets';
import { useLiveReactions } from '../feed/use-live-reactions';
import { useConnectionCheck } from '../use-connection-check';
import { CommentInput } from './CommentInput';
import { CommentItem, LoadingCommentItem } from './CommentItem';
import { type JustSent, useOwnInSight } from './use-own-in-sight';

const newestFirst: PostSort = { sortBy: 'createdAt', sortType: -1 };

export default function PostDetailsScreen() {
  const { postId, postNumber, sort = newestFirst, focusInput } = useRouteParams<'post-details-screen'>();
  // A push about another post leads to this same screen.
  return <PostDetails key={postId ?? postNumber} {...{ postId, postNumber, sort, focusInput }} />;
}

interface PostDetailsProps {
  postId?: string;
  /** Of a shared link, which knows no id. */
  postNumber?: string;
  sort: PostSort;
  focusInput?: boolean;
}

function PostDetails({ postId, postNumber, sort, focusInput = false }: PostDetailsProps) {
  const byId = useGetPostById(postId);
  const byNumber = useGetPostByNumber(postId ? undefined : postNumber);
  const postQuery = postId ? byId : byNumber;
  // A failed reload leaves what one is reading, unless the post is gone for good.
  const post = isGone(postQuery.error) ? undefined : postQuery.data;
  // A patient who comes by a push finds the feed ready on the way back.
  useGetCommunityPosts(sort);

  const isMissing = !postId && !postNumber;
  if (post?._id) return <LoadedPost {...{ post, sort, focusInput }} reload={postQuery.refetch} />;
  return (
    <AppScreenContainer>
      <AppHeader hideBorder />
      <PageHeading>{strings.postPage}</PageHeading>
      {post || isMissing || postQuery.isError ? (
        <PostNotAvailable />
      ) : (
        <View style={pageWidth}>
          <LoadingCommunityPostCard isPostDetails />
        </View>
      )}
      <NoInternetModal show={postQuery.isPaused} />
    </AppScreenContainer>
  );
}

function PostNotAvailable() {
  const removeScreen = useRemoveScreen();
  const [show, setShow] = useState(true);
  return (
    <ErrorWindow
      state={{ show, onClose: () => setShow(false), onCloseAnimationFinished: removeScreen }}
      message={strings.postNotAvailable}
    />
  );
}

interface LoadedPostProps {
  post: CommunityPost;
  sort: PostSort;
  focusInput: boolean;
  reload: () => Promise<unknown>;
}

function LoadedPost({ post, sort, focusInput, reload }: LoadedPostProps) {
  const { reported } = useCommunitySelector();
  const hasComments = post.commentsCount > 0;
  const comments = useGetPostComments(hasComments ? post._id : undefined);
  const [target, setTarget] = useState<CommunityComment>();
  const [justSent, setJustSent] = useState<JustSent>();
  useOwnInSight(comments, justSent?.commentId ? undefined : justSent);
  const rows = useRef<ListHandle>(null);
  const menu = useSheet<CommunityPost>();
  const commentMenu = useSheet<CommunityComment>();
  const problem = useSheet<string>();
  const { card, sheets } = usePostSheets();
  const { displayNoInternetModal, noInternet } = useConnectionCheck();

  useLiveReactions(post._id);
  // What is new about the post has been seen now.
  useWhenInFront(() => {
    if (patientId()) void resetPostNotificationsApi(post._id).catch(() => {});
  }, [post]);

  const refresh = async () => {
    // The patient has found their comment by now, and would be drawn down to it again.
    setJustSent(undefined);
    await reload();
    if (hasComments) await comments.refresh();
  };
  const none: Pages<CommunityComment> = {
    data: [],
    isError: false,
    isPaused: false,
    isRefetching: false,
    refetch: refresh,
  };
  const isWaiting = hasComments && !comments.data && !comments.isError;

  return (
    <CommunityPostDetailsContext
      value={{
        post,
        target,
        setTarget,
        justSent,
        setJustSent,
        onOwnDrawn: ({ _id }) => {
          if (comments.data?.at(-1)?._id === _id) rows.current?.scrollToEnd();
        },
        onReportComment: commentMenu.open,
        showHalvioPlusModal: card.showHalvioPlusModal,
        displayNoInternetModal,
        showProblem: problem.open,
      }}
    >
      <AppScreenContainer>
        <PageHeading>{strings.postPage}</PageHeading>
        <AppHeader
          hideBorder
          secondIconComponent={
            reported ? undefined : (
              <AppPressableIcon
                icon={moreDots}
                touchableProps={{ 'aria-label': strings.postMenu }}
                onPress={() => menu.open(post)}
              />
            )
          }
        />
        <AboveKeyboard>
          <PagedList
            ref={rows}
            style={styles.list}
            contentContainerStyle={pageWidth}
            pages={hasComments ? extendResult(comments, { refresh }) : none}
            onEndReachedThreshold={0.5}
            ListHeaderComponent={
              <>
                <CommunityPostCard isPostDetails item={post} sort={sort} {...card} />
                {hasComments ? <CommentsHeading isReported={reported} /> : null}
              </>
            }
            renderItem={({ item }) => <CommentItem item={item} />}
            placeholder={<LoadingComments count={Math.min(10, post.commentsCount)} />}
            empty={<NoComments isReported={reported} />}
          />
          {/* It stays while the patient's first comment is fetched: a new field would bring the keyboard back. */}
          {reported || (isWaiting && !justSent) ? null : <CommentInput focusInput={focusInput} />}
        </AboveKeyboard>
      </AppScreenContainer>
      <MoreAction isPostDetails state={menu} />
      <MoreCommentAction state={commentMenu} />
      <PostSheets {...sheets} />
      <ErrorWindow state={problem} />
      <NoInternetModal {...noInternet} />
    </CommunityPostDetailsContext>
  );
}

interface ReadingProps {
  /** A member who was reported can only read. */
  isReported: boolean | undefined;
}

const CommentsHeading = ({ isReported }: ReadingProps) => (
  <View style={styles.heading}>
    <Row alignItems="center" variant="Blue03" style={styles.note}>
      <AppIcon icon={repliesNoteIcon} size={24} />
      <AppText look="note" style={styles.words}>
        {isReported ? strings.report_person_title : strings.repliesNote}
      </AppText>
    </Row>
    <AppText accessibilityRole="header" look="text" strong>
      {strings.topReply}
    </AppText>
  </View>
);

const LoadingComments = ({ count }: { count: number }) =>
  Array.from({ length: count }, (_, at) => <LoadingCommentItem key={at} />);

const NoComments = ({ isReported }: ReadingProps) => (
  <View style={styles.none}>
    <AppIcon icon={noCommentsIcon} size={88} />
    <AppText look="text" variant="Black02" textAlign="center">
      {isReported ? strings.report_person_title : strings.noRepliesYet}
    </AppText>
  </View>
);

const styles = StyleSheet.create({
  list: { flex: 1 },
  heading: { gap: down.edge, padding: across.edge },
  note: { gap: across.near, padding: across.near, borderRadius: corner.box },
  words: { flex: 1 },
  none: { alignItems: 'center', gap: down.edge, padding: across.far },
});
