import { useRouteParams } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { useTopics } from '@/server/community';
import { WebengageComponent } from '@/shared/WebengageComponent';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { NoInternetModal } from '@/ui-kit/sheets/NoInternetModal';
import { VerticalSpacer } from '@/ui-kit/view/VerticalSpacer';
import { useConnectionCheck } from '../use-connection-check';
import { TopicCard } from './TopicCard';
import { TopicGrid } from './TopicGrid';

/** All topics of the community. */
export default function Topics() {
  const { sort } = useRouteParams<'topics'>();
  const topics = useTopics();
  const { displayNoInternetModal, noInternet } = useConnectionCheck();
  return (
    <AppScreenContainer>
      <AppHeader title={strings.topics} />
      <TopicGrid
        topics={topics}
        renderTopic={(item) => (
          <TopicCard key={item._id} item={item} sort={sort} displayNoInternetModal={displayNoInternetModal} />
        )}
        footer={
          <>
            <WebengageComponent screenName="community-categories" androidPropertyId="8" iosPropertyId={8} />
            <VerticalSpacer height={64} />
          </>
        }
      />
      <NoInternetModal {...noInternet} />
    </AppScreenContainer>
  );
}
