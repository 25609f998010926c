import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { report } from '@/foundation/analytics';
import { homeEvents } from '@/foundation/analytics/events/home';
import { useLang, useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { pictureAddress } from '@/server/consultants/picture-address';
import { type BannerRecord } from '@/server/home';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { BannerFrame } from './BannerFrame';
import { CardBackground } from './CardBackground';
import { promotions_background } from './pictures';

interface PromotionsProps {
  item: BannerRecord;
  /** How fast the page is being scrolled, downwards above 0: the card leans with it. */
  velocity?: SharedValue<number>;
  /** While the carousel is dragged, a tap doesn't count. */
  isScrollingActive?: SharedValue<boolean>;
}

/** At full speed, in degrees. */
const LEAN = Math.PI / 3;

/** A theme that the service promotes; it leads to the consultants for it. */
export function Promotions({ item, velocity, isScrollingActive }: PromotionsProps) {
  const language = useLang();
  const leaning = useAnimatedStyle(() => ({
    transform: [{ rotate: `${(velocity?.get() ?? 0) * LEAN}deg` }],
  }));
  // Without an Arabic title the record has none that was meant to be shown.
  const [title, subtitle] = item.title.ar ? [item.title[language], item.subtitle[language]] : ['', ''];

  const open = () => {
    if (isScrollingActive?.get()) return;
    navigate('new-consultants-screen', { promotion: item });
  };
  const press = () => {
    if (!isScrollingActive?.get()) report(homeEvents.bannerPressed, item);
    open();
  };
  return (
    <Animated.View style={leaning}>
      <BannerFrame label={[title || item.name, subtitle].filter(Boolean).join('. ')} onPress={press}>
        {item.blurHash ? (
          <ImageWithBlurhash
            imageUri={pictureAddress(item.image)}
            blurhash={item.blurHash}
            resizeMode="cover"
            imageStyle={StyleSheet.absoluteFill}
          />
        ) : (
          <>
            <CardBackground drawing={promotions_background} />
            <Announcement {...{ title, subtitle }} onPress={open} />
          </>
        )}
      </BannerFrame>
    </Animated.View>
  );
}

interface AnnouncementProps {
  title: string;
  subtitle: string;
  onPress: () => void;
}

function Announcement({ title, subtitle, onPress }: AnnouncementProps) {
  const rtl = useRtl();
  const { BlueBase } = useColors();
  return (
    <View style={styles.whole}>
      <View style={[styles.texts, { alignSelf: rtl ? 'flex-end' : 'flex-start' }]}>
        <AppText size={16} weight="500" numberOfLines={2}>
          {title}
        </AppText>
        <AppText look="note" variant="Black02" numberOfLines={2} style={styles.subtitle}>
          {subtitle}
        </AppText>
      </View>
      {/* For fingers only: the card around it does the same. */}
      <Touchable
        role="none"
        aria-hidden
        focusable={false}
        activeOpacity={0.9}
        onPress={onPress}
        style={[styles.button, { backgroundColor: BlueBase, [rtl ? 'left' : 'right']: PADDING }]}
      >
        <AppText look="note" strong variant="WhiteBase">
          {strings.clickHere}
        </AppText>
      </Touchable>
    </View>
  );
}

const PADDING = width(17);

const styles = StyleSheet.create({
  whole: { flex: 1, padding: PADDING },
  // Long ones stay beside the button.
  texts: { width: width(202), paddingHorizontal: width(6) },
  subtitle: { marginTop: down.tight },
  button: {
    position: 'absolute',
    bottom: PADDING,
    minWidth: width(86),
    height: width(32),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: across.near,
    borderRadius: corner.field,
  },
});
