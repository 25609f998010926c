/*
 * Shows the patient's own posts with one action sheet for the whole list. A tap on a post's menu
 * hands that post to menu.open, and MoreAction reads it from the same sheet state.
 */
import { useRouteParams, useWhenInFront } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { type CommunityPost, refreshFeed } from '@/server/community';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { MoreAction } from '../actions/MoreAction';
import { MyPostsList } from '../feed/PostLists';

/** What the patient has written in the community. */
export default function CommunityProfilePost() {
  const { sort } = useRouteParams<'my-community-posts'>();
  const menu = useSheet<CommunityPost>();
  // The outer function does nothing but return the clean-up, so arriving on the page refreshes
  // nothing.
  useWhenInFront(() => () => {
    menu.onClose();
    refreshFeed();
  });
  return (
    <AppScreenContainer>
      <AppHeader title={strings.my_posts} />
      <MyPostsList sort={sort} onMoreActionPress={menu.open} />
      <MoreAction state={menu} myProfile />
    </AppScreenContainer>
  );
}
