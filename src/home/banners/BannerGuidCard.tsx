import { StyleSheet } from 'react-native';
import Animated, { FadeIn, FadeOut, type SharedValue } from 'react-native-reanimated';
import { report } from '@/foundation/analytics';
import { homeEvents } from '@/foundation/analytics/events/home';
import { navigate } from '@/foundation/navigation';
import { strings } from '@/foundation/strings';
import { isSafeLink, openLink } from '@/platform/links';
import { BannersNavigationType } from '@/server/app-types';
import { pictureAddress } from '@/server/consultants/picture-address';
import { type BannerRecord } from '@/server/home';
import { useOpenProfile } from '@/shared/consultant-card/use-open-profile';
import { useServiceTargets } from '@/shared/use-service-targets';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { introOf } from './banner-targets';
import { BannerFrame } from './BannerFrame';

interface BannerGuidCardProps {
  item: BannerRecord;
  /** While the carousel is dragged, a tap doesn't count. */
  isScrollingActive: SharedValue<boolean>;
}

/** A banner that the server draws: one picture that leads somewhere. */
export function BannerGuidCard({ item, isScrollingActive }: BannerGuidCardProps) {
  const problem = useSheet();
  const { isOpening, press } = useBannerPress({
    item,
    isScrollingActive,
    setShowErrorModal: () => problem.open(),
  });
  return (
    <>
      <BannerFrame label={item.name} isBusy={isOpening} onPress={press}>
        <ImageWithBlurhash
          imageUri={pictureAddress(item.image)}
          blurhash={item.blurHash}
          resizeMode="cover"
          imageStyle={StyleSheet.absoluteFill}
        />
        {isOpening ? (
          <Animated.View entering={FadeIn} exiting={FadeOut} style={styles.busy}>
            <AppSpinner variant="WhiteBase" />
          </Animated.View>
        ) : null}
      </BannerFrame>
      <ErrorWindow state={problem} message={strings.errorWhenLoadingConsultant} />
    </>
  );
}

interface BannerPress {
  item: BannerRecord;
  isScrollingActive: SharedValue<boolean>;
  setShowErrorModal: (show: boolean) => void;
}

/** Leads to what a banner is about. */
function useBannerPress({ item, isScrollingActive, setShowErrorModal }: BannerPress) {
  const services = useServiceTargets();
  const profile = useOpenProfile({ consultantId: item.consultant, setShowErrorModal });

  const openIntro = () => {
    const intro = introOf(item);
    if (intro) navigate('toMyGAD', intro);
  };

  const kinds = BannersNavigationType;
  const targets: Partial<Record<string, () => unknown>> = {
    ...services,
    [kinds.URL]: () => isSafeLink(item.url) && openLink(item.url),
    [kinds.ConsultantProfile]: () => item.consultant && profile.open(),
    [kinds.Course]: () => navigate('course-details', { _id: item.course }),
    [kinds.Event]: () => navigate('mettingdetails', { eventId: item.event }),
    [kinds.Program]: () => navigate('program-details', { programId: item.program }),
    [kinds.Test]: openIntro,
  };
  return {
    isOpening: profile.isOpening,
    press() {
      if (isScrollingActive.get() || profile.isOpening) return;
      report(homeEvents.bannerPressed, item);
      targets[item.type]?.();
    },
  };
}

const styles = StyleSheet.create({
  busy: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#0A132630',
  },
});
