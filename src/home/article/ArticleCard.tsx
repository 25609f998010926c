import { StyleSheet, View } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { report } from '@/foundation/analytics';
import { homeEvents } from '@/foundation/analytics/events/home';
import { useRtl } from '@/foundation/language';
import { across, corner } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { BannersTypes } from '@/server/app-types';
import { type BannerRecord } from '@/server/home';
import { startArrowIcon } from '@/ui-kit/icons/start-arrow-icon';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { BannerFrame } from '../banners/BannerFrame';
import { SoftBackdrop } from '../reassurance/SoftBackdrop';
import { bookPicture, questionsPicture } from './article-pictures';

interface ArticleCardProps {
  /** Of the type "narcissism-article" or "narcissism-relationship-assessment"; the card has texts and pictures for both. */
  item: Pick<BannerRecord, '_id' | 'name' | 'type'>;
  /** Opens the article. */
  onOpenModal: () => void;
  /** While the carousel is dragged, a tap doesn't count. */
  isScrollingActive?: SharedValue<boolean>;
}

const contentsOf = (isArticle: boolean) =>
  isArticle
    ? {
        title: strings.article_title_read,
        hint: undefined,
        label: strings.readNow,
        avatar: bookPicture,
        backdrop: ['#DCD7FD', '#F3F1FF'] as const,
      }
    : {
        title: strings.article_title_start,
        hint: strings.article_hint_start,
        label: strings.startNow,
        avatar: questionsPicture,
        backdrop: ['#FFE0C2', '#FFF3E6'] as const,
      };

/** The banner of the article on narcissistic relationships, or of the assessment that goes with it. */
export function ArticleCard({ item, onOpenModal, isScrollingActive }: ArticleCardProps) {
  const navigation = useRootNavigation();
  const rtl = useRtl();
  const isArticle = item.type === BannersTypes.NARCISSISM_ARTICLE;
  const { title, hint, label, avatar, backdrop } = contentsOf(isArticle);
  const open = () => {
    if (isScrollingActive?.get()) return;
    report(homeEvents.articleBannerPressed, item);
    if (isArticle) onOpenModal();
    else navigation.navigate('to-nrs');
  };
  return (
    <BannerFrame label={[title, hint, label].filter(Boolean).join('. ')} onPress={open}>
      <SoftBackdrop colors={backdrop} />
      <Row justifyContent="space-between" style={styles.row}>
        <View style={styles.texts}>
          <AppText size={15.8} weight="700">
            {title}
          </AppText>
          {hint ? (
            <AppText look="tiny" style={!rtl && styles.englishHint}>
              {hint}
            </AppText>
          ) : null}
        </View>
        <View style={styles.picture}>
          <View style={styles.avatar}>
            <SvgMarkup xml={avatar} width={PICTURE} height={PICTURE} />
          </View>
          <Pill label={label} isMain={isArticle} />
        </View>
      </Row>
    </BannerFrame>
  );
}

/** Over the inner half of the picture, reaching towards the middle of the card. */
function Pill({ label, isMain }: { label: string; isMain: boolean }) {
  const rtl = useRtl();
  const { BlueBase, WhiteBase, BlackBase } = useColors();
  const color = isMain ? WhiteBase : BlackBase;
  const place = rtl ? { left: width(60), width: width(81) } : { right: width(55), width: width(86) };
  return (
    <Row
      alignItems="center"
      justifyContent="center"
      style={[styles.pill, place, { backgroundColor: isMain ? BlueBase : WhiteBase }]}
    >
      <AppText size={12} style={{ color }}>
        {label}
      </AppText>
      <View style={!rtl && styles.turned}>
        <SvgMarkup xml={startArrowIcon(color)} width={width(12)} height={width(12)} />
      </View>
    </Row>
  );
}

const PICTURE = width(104);
const RING = width(5);

const styles = StyleSheet.create({
  row: { flex: 1, paddingHorizontal: across.edge },
  texts: { flex: 1, maxWidth: width(215), paddingTop: width(28), gap: width(4) },
  englishHint: { maxWidth: width(182) },
  picture: { justifyContent: 'center' },
  avatar: {
    width: PICTURE + 2 * RING,
    height: PICTURE + 2 * RING,
    borderRadius: PICTURE,
    borderWidth: RING,
    borderColor: 'white',
  },
  pill: {
    position: 'absolute',
    bottom: width(21),
    height: width(29),
    gap: width(4),
    borderRadius: corner.round,
  },
  turned: { transform: [{ scaleX: -1 }] },
});
