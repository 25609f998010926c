import { memo } from 'react';
import { Keyboard, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useUserId } from '@/foundation/here';
import { navigate } from '@/foundation/navigation';
import { useWhenInFront } from '@/foundation/navigation/hooks';
import { useCommunitySelector } from '@/foundation/store/slices/community';
import { strings } from '@/foundation/strings';
import { formatCompactNumber } from '@/foundation/text';
import { inkOn, useColors } from '@/foundation/theme';
import { localText } from '@/server/app-types';
import { type CommunityPost, type PostSort, refreshFeed, translatePostApi } from '@/server/community';
import { hasArabic, TranslatedText } from '@/shared/TranslatedText';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { commentIcon } from '@/ui-kit/icons/community';
import { moreDots } from '@/ui-kit/icons/marks';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import { Touchable } from '@/ui-kit/view/Touchable';
import { AuthorFace, authorName, AuthorName } from './Author';
import { EmojiesSection } from './EmojiesSection';
import { usePostLook } from './post-look';
import { PostTime } from './PostTime';
import { useCommunityConsultant } from './use-community-consultant';

/** What a card opens, as `usePostSheets` gives it. */
export interface PostCardActions {
  showEmojiesModal: (post: CommunityPost) => void;
  showHalvioPlusModal: () => void;
  /** Does something that others see. A patient who isn't a member is first asked to become one. */
  asMember: (step: () => void) => void;
  /** The author's profile couldn't be fetched. */
  onConsultantFailure: () => void;
}

interface CommunityPostCardProps extends PostCardActions {
  item: CommunityPost;
  /** The order of the feed from which the patient came. */
  sort?: PostSort;
  /** It heads the page of this post. */
  isPostDetails?: boolean;
  /** Opens the menu of the post. Without it there is no such button. */
  onMoreActionPress?: (post: CommunityPost) => void;
}

/** A post, wherever posts are listed and at the head of its own page. */
export const CommunityPostCard = memo(function CommunityPostCard(props: CommunityPostCardProps) {
  const { item, sort, isPostDetails = false, onMoreActionPress, ...actions } = props;
  const look = usePostLook();
  const { Gray02 } = useColors();
  const isOwn = useUserId() === item.patient;
  const { reported } = useCommunitySelector();
  const { openConsultant, isOpening } = useCommunityConsultant(item.consultant, actions.onConsultantFailure);
  if (!item._id) return null;

  const name = authorName(item);
  const topic = localText(item.topic.name);
  // No recording may tell under which name this patient writes.
  const label = isOwn ? strings.yourPost : String(strings.formatString(strings.postOf, { name }));
  const openPost = (focusInput?: true) => {
    Keyboard.dismiss();
    if (!isPostDetails) navigate('post-details-screen', { postId: item._id, sort, focusInput });
    else if (!focusInput) openConsultant();
  };
  const answers = (
    <>
      <RowIcon icon={commentIcon} size={20} />
      <PlainText style={look.answersText}>
        {`${formatCompactNumber(item.commentsCount)} ${strings.reply(item.commentsCount)}`}
      </PlainText>
    </>
  );

  return (
    <View {...(isOwn ? hiddenFromRecordings : undefined)} style={[look.card, isPostDetails && look.bare]}>
      {isPostDetails && !item.consultant ? null : (
        <Touchable
          activeOpacity={1}
          aria-label={isPostDetails ? name : label}
          onPress={() => openPost()}
          style={look.ground}
        />
      )}
      <PlainView style={look.contents}>
        <PlainView style={look.head}>
          <AuthorFace author={item} onConsultantPress={openConsultant} />
          <PlainView style={look.about}>
            <AuthorName
              author={item}
              isOpening={isOpening}
              showHalvioPlusModal={actions.showHalvioPlusModal}
            />
            <PlainView style={look.when}>
              {topic ? (
                <PlainText
                  style={[
                    look.topic,
                    { backgroundColor: item.topic.color || Gray02 },
                    look[inkOn(item.topic.color)],
                  ]}
                >
                  {topic}
                </PlainText>
              ) : null}
              <PostTime createdAt={item.createdAt} isSecond={Boolean(topic)} />
            </PlainView>
          </PlainView>
          {onMoreActionPress && !reported && !isPostDetails ? (
            <AppPressableIcon
              icon={moreDots}
              touchableProps={{ accessibilityLabel: strings.postMenu }}
              onPress={() => onMoreActionPress(item)}
            />
          ) : null}
        </PlainView>
        <PlainView style={look.body}>
          <TranslatedText
            isUntouched
            text={item.text}
            translate={() => translatePostApi(item._id)}
            styleOf={(text) => [look.words, hasArabic(text) ? look.arabic : look.english]}
          />
        </PlainView>
        {item.hashtags.length ? (
          <PlainView style={look.untouched}>
            <PlainText style={look.tags}>
              {item.hashtags.map((tag) => `#${localText(tag.name).replaceAll(' ', '_')} `).join('')}
            </PlainText>
          </PlainView>
        ) : null}
        {isPostDetails ? <FeedRefresher /> : null}
        <PlainView style={look.line} />
        <EmojiesSection item={item} showEmojiesModal={actions.showEmojiesModal} asMember={actions.asMember} />
        {isPostDetails ? (
          <PlainView style={[look.answers, look.untouched]}>{answers}</PlainView>
        ) : (
          <Touchable onPress={() => openPost(true)} style={[look.answers, look.atStart]}>
            {answers}
          </Touchable>
        )}
      </PlainView>
    </View>
  );
});

/** Draws nothing. Thanks to it a patient who goes back from a post finds a fresh feed. */
function FeedRefresher() {
  useWhenInFront(() => refreshFeed);
  return null;
}

/** In place of a post that is still to come. */
export function LoadingCommunityPostCard({ isPostDetails = false }: { isPostDetails?: boolean }) {
  const look = usePostLook();
  return (
    <PlainView style={[look.card, look.contents, isPostDetails && look.bare]}>
      <PlainView style={look.head}>
        <AppShimmerPlaceholder style={look.face} />
        <PlainView style={look.about}>
          <AppShimmerPlaceholder width={110} />
          <AppShimmerPlaceholder width={72} height={12} />
        </PlainView>
        {isPostDetails ? null : <AppShimmerPlaceholder width={20} height={20} />}
      </PlainView>
      <AppShimmerPlaceholder width="100%" />
      <AppShimmerPlaceholder width="100%" />
      <AppShimmerPlaceholder width="50%" style={look.atStart} />
      <PlainView style={look.reactions}>
        <AppShimmerPlaceholder width={57} height={32} />
        <AppShimmerPlaceholder width={57} height={32} />
      </PlainView>
    </PlainView>
  );
}
