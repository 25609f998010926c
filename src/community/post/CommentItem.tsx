import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useNow } from '@/foundation/clock';
import { across, corner, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { useCommunitySelector } from '@/foundation/store/slices/community';
import { strings } from '@/foundation/strings';
import { convertArNumbersToEn, timeAgo } from '@/foundation/text';
import { useColors } from '@/foundation/theme';
import {
  type CommunityComment,
  useCommunityUser,
  useGetCommentReplies,
  useLove_UnLoveComment,
  useLove_UnLoveReplies,
} from '@/server/community';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { moreDots } from '@/ui-kit/icons/marks';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { useCommunityPostDetailsContext } from '../contexts';
import { AuthorFace, AuthorName } from '../feed/Author';
import { useCommunityConsultant } from '../feed/use-community-consultant';
import { useMemberStep } from '../member-step';
import { LoveControl } from './LoveControl';
import { useOwnInSight } from './use-own-in-sight';

/** A comment with the replies to it. */
export function CommentItem({ item }: { item: CommunityComment }) {
  const { target, setTarget, onReportComment, justSent, onOwnDrawn } = useCommunityPostDetailsContext();
  const { reported, blocked } = useCommunitySelector();
  const { data: member } = useCommunityUser();
  const { mutateAsync: love } = useLove_UnLoveComment(item.post, item._id);
  const answer = useMemberStep(() => setTarget(item));
  const isOwn = Boolean(member?._id) && item.communityUser._id === member?._id;
  const isNew = isOwn && !justSent?.commentId && item.text === justSent?.text;
  const show = useEffectEvent(() => onOwnDrawn(item));
  useEffect(() => {
    if (isNew) show();
  }, [isNew]);
  return (
    <Written
      item={item}
      isTarget={target?._id === item._id}
      footer={
        <>
          <LoveControl
            item={item}
            list={['post-comments', item.post]}
            send={(isLoved) => love({ isLoved, postId: item.post, commentId: item._id })}
          />
          {reported ? null : (
            <Touchable hitSlop={12} onPress={answer}>
              <AppText look="note" strong variant="BlueBase">
                {strings.reply2}
              </AppText>
            </Touchable>
          )}
        </>
      }
      // Reporting the author of one's own comment would shut oneself out.
      menu={
        isOwn || reported || blocked ? null : (
          <AppPressableIcon
            icon={moreDots}
            size={20}
            touchableProps={{ 'aria-label': strings.commentMenu }}
            onPress={() => onReportComment(item)}
          />
        )
      }
    >
      <Replies commentId={item._id} />
    </Written>
  );
}

function Replies({ commentId }: { commentId: string }) {
  const replies = useGetCommentReplies(commentId, true);
  const { justSent } = useCommunityPostDetailsContext();
  useOwnInSight(replies, justSent?.commentId === commentId ? justSent : undefined);
  return (
    <>
      {replies.data?.map((reply) => (
        <ReplyItem key={reply._id} item={reply} commentId={commentId} />
      ))}
      {replies.isFetchingNextPage ? (
        <AppSpinner />
      ) : replies.hasNextPage ? (
        <Row style={styles.more}>
          <Touchable hitSlop={12} onPress={() => void replies.fetchNextPage()}>
            <AppText look="note" strong variant="BlueBase">
              {strings.moreReplies}
            </AppText>
          </Touchable>
        </Row>
      ) : null}
    </>
  );
}

function ReplyItem({ item, commentId }: { item: CommunityComment; commentId: string }) {
  const { mutateAsync: love } = useLove_UnLoveReplies(item.post, commentId, item._id);
  return (
    <Written
      item={item}
      footer={
        <LoveControl
          item={item}
          list={['comment-replies', commentId]}
          send={(isLoved) => love({ isLoved, postId: item.post, commentId, replyId: item._id })}
        />
      }
    />
  );
}

interface WrittenProps {
  item: CommunityComment;
  /** The patient is answering it. */
  isTarget?: boolean;
  footer: ReactNode;
  menu?: ReactNode;
  children?: ReactNode;
}

/** What somebody has written below a post, with who and when. */
function Written({ item, isTarget = false, footer, menu, children }: WrittenProps) {
  const { showHalvioPlusModal, showProblem } = useCommunityPostDetailsContext();
  const now = useNow();
  const isReply = Boolean(item.comment);
  const { openConsultant, isOpening } = useCommunityConsultant(
    item.consultant,
    () => showProblem(strings.someThingWentWrong),
    { isReply },
  );
  const { Blue01, Blue03, Gray02 } = useColors();
  const marked = isTarget
    ? { backgroundColor: Blue03, borderColor: Blue01 }
    : { backgroundColor: Gray02, borderColor: Gray02 };
  const words = (
    <View style={[styles.bubble, marked]}>
      <AppText look="text">{item.text}</AppText>
    </View>
  );
  return (
    <Row style={[styles.comment, isReply ? null : styles.outer]}>
      <AuthorFace author={item} onConsultantPress={openConsultant} />
      <View style={styles.column}>
        <View {...hiddenFromRecordings} style={styles.words}>
          <Row alignItems="center" justifyContent="space-between">
            <AuthorName {...{ author: item, isOpening, showHalvioPlusModal }} isArabicType={isReply} />
            {menu}
          </Row>
          {item.consultant ? (
            <Touchable activeOpacity={0.7} onPress={openConsultant}>
              {words}
            </Touchable>
          ) : (
            words
          )}
        </View>
        <Row alignItems="center" style={styles.footer}>
          {footer}
          <AppText look="tiny" variant="Black02">
            {convertArNumbersToEn(timeAgo(item.createdAt, now))}
          </AppText>
        </Row>
        {children}
      </View>
    </Row>
  );
}

/** In place of a comment that is still to come. */
export const LoadingCommentItem = () => (
  <Row style={[styles.comment, styles.outer]}>
    <AppShimmerPlaceholder width={width(40)} height={width(40)} style={styles.face} />
    <View style={styles.column}>
      <AppShimmerPlaceholder width="100%" height={60} style={styles.bubble} />
      <Row justifyContent="space-between">
        <AppShimmerPlaceholder width={100} />
        <AppShimmerPlaceholder width={30} />
      </Row>
    </View>
  </Row>
);

const styles = StyleSheet.create({
  comment: { gap: across.near, paddingTop: down.edge },
  outer: { paddingHorizontal: across.edge },
  column: { flex: 1, gap: down.close },
  words: { gap: down.tight },
  face: { borderRadius: corner.round },
  bubble: { padding: across.near, borderRadius: corner.box, borderWidth: 1 },
  footer: { flexWrap: 'wrap', columnGap: across.edge, rowGap: down.close },
  more: { paddingTop: down.close },
});
