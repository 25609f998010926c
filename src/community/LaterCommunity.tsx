import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { CommunityBannerGuideList } from '@/home/community-banners';
import { useBannersGuideCommunity } from '@/server/community';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { LaterNotice } from '@/ui-kit/states/LaterNotice';
import { AppText } from '@/ui-kit/text/AppText';

/** Holds the place of the community. What the service offers to its readers is here already. */
export default function LaterCommunity() {
  const { data, isLoading } = useBannersGuideCommunity();
  return (
    <AppScreenContainer>
      <AppText
        accessibilityRole="header"
        look="title"
        style={{ marginTop: down.far, marginBottom: down.edge, marginHorizontal: across.edge }}
      >
        {strings.community}
      </AppText>
      <CommunityBannerGuideList data={data} isLoading={isLoading} />
      <LaterNotice />
    </AppScreenContainer>
  );
}
