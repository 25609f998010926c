import { useEffect, useState } from 'react';
import { type SharedValue } from 'react-native-reanimated';
import { useAppSelector } from '@/foundation/store';
import { useStoredUtils } from '@/foundation/store/slices/utils';
import { fetchAndActivate, getBoolean, setDefaults } from '@/platform/remote-config';
import { useAppSettings, useNoLoginUser } from '@/server/account';
import { useBannersGuide, usePromotions } from '@/server/home';
import { GoldenWarranty } from '../experts/GoldenWarranty';
import { useAskAgain } from '../frame/use-ask-again';
import { VelmorCard } from '../reassurance/VelmorCard';
import { BannerGuideList } from './BannerGuideList';
import { FollowedLinks } from './FollowedLinks';
import { mergeHomeBanners } from './merge-home-banners';
import { useOpenReassurance } from './use-open-reassurance';

const INSURANCE_FLAG = 'show_ins_banner';

/** Whether banners about insurance may show. The flag may arrive after the banners. */
function useInsuranceFlag() {
  const [isOn, setIsOn] = useState(() => getBoolean(INSURANCE_FLAG));
  useEffect(() => {
    setDefaults({ [INSURANCE_FLAG]: 'false' });
    void fetchAndActivate().then(() => setIsOn(getBoolean(INSURANCE_FLAG)));
  }, []);
  return isOn;
}

interface BannersGuideHOCProps {
  /** How far the page around it is scrolled. */
  translateY: SharedValue<number>;
}

/** What matters most comes first on the home: an open reassurance session, otherwise what the service offers. */
export function BannersGuideHOC({ translateY }: BannersGuideHOCProps) {
  const isGuest = useNoLoginUser();
  const countryCode = useAppSelector((state) => state.auth.user?.user?.countryCode);
  const { data: settings } = useAppSettings();
  const promotions = usePromotions();
  useAskAgain(promotions);
  const { data: banners, isLoading, isPaused } = useBannersGuide();
  const showsInsurance = useInsuranceFlag();
  const reassurance = useOpenReassurance();
  // The tour of a new patient begins at the banners.
  const { isFirstLogin } = useStoredUtils();
  const isUndecided = reassurance === undefined && !isFirstLogin;
  // Without a connection nobody knows when they will come.
  const isComing = isLoading && !isPaused;
  const data = mergeHomeBanners({
    promotions: promotions.data,
    banners,
    settings,
    isGuest,
    countryCode,
    showsInsurance,
  });
  return (
    <>
      <FollowedLinks />
      {reassurance ? (
        <VelmorCard velmorAppointment={reassurance} />
      ) : (
        <>
          <BannerGuideList {...{ data, translateY }} isLoading={isComing || isUndecided} />
          {isGuest ? null : <GoldenWarranty />}
        </>
      )}
    </>
  );
}
