import { strings } from '@/foundation/strings';
import { ListTabsScreen } from '@/shared/list-tabs/ListTabs';
import { useGroupTabs } from './use-group-tabs';

/** All support groups, and those that the patient has joined. */
export default function GroupMentoring() {
  return <ListTabsScreen title={strings.groupMentoring} tabs={useGroupTabs()} />;
}
