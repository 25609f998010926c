import { useAppSelector } from '@/foundation/store';
import { across } from '@/foundation/look';
import { useAppSettings } from '@/server/account';
import { BannersNavigationType } from '@/server/app-types';
import { type CommunityBannerRecord } from '@/server/community';
import { SidewaysRow } from '@/ui-kit/lists/SidewaysRow';
import { CommunityBannerGuidCard } from './CommunityBannerGuidCard';

const SAUDI_ARABIA = '966';

interface CommunityBannerGuideListProps {
  data: CommunityBannerRecord[] | undefined;
  isLoading: boolean;
}

/** What the service offers to whoever reads in the community. */
export function CommunityBannerGuideList({ data, isLoading }: CommunityBannerGuideListProps) {
  const { data: settings } = useAppSettings();
  const countryCode = useAppSelector((state) => state.auth.user?.user.countryCode);
  const { Insurance, Ziridu } = BannersNavigationType;
  const isOffered: Partial<Record<string, boolean>> = {
    [Insurance]: settings?.enableInsurance ?? false,
    [Ziridu]: countryCode === SAUDI_ARABIA && (settings?.enableZiridu ?? false),
  };
  const banners = data?.filter(({ type }) => isOffered[type] ?? true) ?? [];
  if (isLoading || !banners.length) return null;
  return (
    <SidewaysRow contentContainerStyle={{ gap: across.edge, paddingHorizontal: across.edge }}>
      {banners.map((banner) => (
        <CommunityBannerGuidCard key={banner._id} item={banner} />
      ))}
    </SidewaysRow>
  );
}
