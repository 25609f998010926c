import { StyleSheet } from 'react-native';
import Animated, { FadeIn, FadeOut, type SharedValue } from 'react-native-reanimated';
import { strings } from '@/foundation/strings';
import { pictureAddress } from '@/server/consultants/addresses';
import { type BannerRecord } from '@/server/home';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useModalState } from '@/ui-kit/sheets/use-modal-state';
import { BannerFrame } from './BannerFrame';
import { useBannerPress } from './use-banner-press';

interface BannerGuidCardProps {
  item: BannerRecord;
  /** While the carousel is dragged, a tap is none. */
  isScrollingActive: SharedValue<boolean>;
}

/** A banner that the server draws: one picture that leads somewhere. */
export function BannerGuidCard({ item, isScrollingActive }: BannerGuidCardProps) {
  const { show, visible, onShow, onClose, onCloseAnimationFinished } = useModalState();
  const { isOpening, press } = useBannerPress({ item, isScrollingActive, setShowErrorModal: onShow });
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
      {visible ? (
        <ErrorWindow
          {...{ show, onClose, onCloseAnimationFinished }}
          message={strings.errorWhenLoadingConsultant}
        />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  busy: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#0A132630',
  },
});
