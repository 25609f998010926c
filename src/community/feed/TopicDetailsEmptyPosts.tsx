import { strings } from '@/foundation/strings';
import { noPostsIcon } from '@/ui-kit/icons/community';
import { ListNote } from '@/ui-kit/lists/ListNote';

/** A topic that nobody has written about yet, or a patient who hasn't written. */
export const TopicDetailsEmptyPosts = () => <ListNote icon={noPostsIcon} title={strings.noPostsYet} />;
