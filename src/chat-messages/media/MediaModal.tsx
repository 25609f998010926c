import { type ReactNode, useState, memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useRtl } from '@/foundation/language';
import { corner, down, across } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { useConversation } from '@/shared/conversation/conversation';
import { type ChatImage } from '@/shared/conversation/message';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { clipped } from '@/ui-kit/view/clipped';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { photosIcon, documentsIcon } from '../icons';
import { FileItem } from './FileItem';

interface MediaModalProps {
  state: SheetState;
  translateY?: ReportHolder;
  /** Windows that open over this one. */
  children?: ReactNode;
}

/** The pictures and documents of the chat. */
export const MediaModal = ({ state, translateY, children }: MediaModalProps) => (
  <Sheet isTall state={state} title={strings.media} animatedValue={translateY}>
    <View {...hiddenFromRecordings} style={styles.whole}>
      <Tabs />
      {children}
    </View>
  </Sheet>
);

function Tabs() {
  const { imagesLoading, filesLoading } = useConversation();
  const [index, setIndex] = useState(0);
  if (imagesLoading || filesLoading) return <AppLoading />;
  return (
    <>
      <TabBar titles={[strings.photo, strings.document]} index={index} onChoose={setIndex} />
      <PageRow index={index} onSwipe={setIndex}>
        <Page isActive={index === 0}>
          <PhotosScreen />
        </Page>
        <Page isActive={index === 1}>
          <DocumentsScreen />
        </Page>
      </PageRow>
    </>
  );
}

interface TabBarProps {
  titles: string[];
  index: number;
  onChoose: (index: number) => void;
}

/** Two pages' titles, with a light plate under the one that shows. */
function TabBar({ titles, index, onChoose }: TabBarProps) {
  const rtl = useRtl();
  const position = useDerivedValue(() => withTiming(index), [index]);
  const moved = useAnimatedStyle(
    () => ({ transform: [{ translateX: position.get() * (rtl ? -TAB : TAB) }] }),
    [rtl],
  );
  return (
    <View style={styles.bar}>
      <Animated.View style={[styles.plate, rtl ? styles.right : styles.left, moved]} />
      <Row accessibilityRole="tablist" style={styles.tabs}>
        {titles.map((title, at) => (
          <Touchable
            key={title}
            accessibilityRole="tab"
            aria-selected={at === index}
            hitSlop={8}
            onPress={() => onChoose(at)}
            style={styles.tab}
          >
            <AppText look="text" strong textAlign="center" style={at === index ? undefined : styles.other}>
              {title}
            </AppText>
          </Touchable>
        ))}
      </Row>
    </View>
  );
}

const TAB = width(126);
const GAP = 2;

function PhotosScreen() {
  const { images, setInitialScrollIndex, setShowImagesModal } = useConversation();
  if (!images.length) return <EmptyComponent icon={photosIcon} text={strings.noPhotos} />;
  const open = (key: string) => {
    setInitialScrollIndex(images.findIndex((image) => image.key === key));
    setShowImagesModal(true);
  };
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.contents}>
      {byMonth(images).map(({ key, title, images: ofMonth }) => (
        <View key={key} style={styles.month}>
          <AppText accessibilityRole="header" look="text" strong variant="GrayBase">
            {title}
          </AppText>
          <Row style={styles.pictures}>
            {ofMonth.map((image) => (
              <MediaImage key={image.key} item={image} onOpen={open} />
            ))}
          </Row>
        </View>
      ))}
    </ScrollView>
  );
}

interface MediaImageProps {
  item: ChatImage;
  onOpen: (key: string) => void;
}

const MediaImage = memo(function MediaImage({ item, onOpen }: MediaImageProps) {
  return (
    <Touchable
      activeOpacity={1}
      aria-label={`${strings.photo} ${item.name}`}
      onPress={() => onOpen(item.key)}
      style={styles.square}
    >
      <ImageWithBlurhash
        imageUri={item.uri}
        resizeMode="cover"
        skelton={<AppShimmerPlaceholder width="100%" height="100%" />}
        imageStyle={styles.picture}
      />
    </Touchable>
  );
});

type Month = { key: string; title: string; images: ChatImage[] };

/** In the order in which the months come. */
function byMonth(images: ChatImage[]): Month[] {
  const months = new Map<string, Month>();
  for (const image of images) {
    const date = new Date(image.timestamp);
    const key = `${date.getFullYear()}-${date.getMonth()}`;
    const month = months.get(key) ?? { key, title: formatDate(date, 'MMM YYYY'), images: [] };
    month.images.push(image);
    months.set(key, month);
  }
  return [...months.values()];
}

function DocumentsScreen() {
  const { files } = useConversation();
  if (!files.length) return <EmptyComponent icon={documentsIcon} text={strings.noDocuments} />;
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.documentsScreenContents}>
      <Row style={styles.cards}>
        {files.map((file) => (
          <FileItem key={file.key} item={file} />
        ))}
      </Row>
    </ScrollView>
  );
}

const EmptyComponent = ({ icon, text }: { icon: string; text: string }) => (
  <VariantView style={styles.column}>
    <VariantView variant="Gray02" style={styles.disc}>
      <AppIcon icon={icon} size={48} />
    </VariantView>
    <AppText look="body" strong textAlign="center">
      {text}
    </AppText>
  </VariantView>
);

const styles = StyleSheet.create({
  whole: { flex: 1 },
  bar: {
    alignSelf: 'center',
    width: 2 * TAB + 2 * GAP,
    minHeight: height(32),
    marginVertical: down.close,
    borderRadius: corner.box,
    backgroundColor: 'rgba(0, 0, 0, 0.1)',
  },
  plate: {
    position: 'absolute',
    top: GAP,
    bottom: GAP,
    width: TAB,
    borderRadius: corner.box,
    backgroundColor: 'white',
  },
  left: { left: GAP },
  right: { right: GAP },
  tabs: { flex: 1, paddingHorizontal: GAP },
  tab: { flex: 1, justifyContent: 'center' },
  other: { opacity: 0.65 },
  contents: { paddingHorizontal: across.edge, paddingVertical: down.edge, gap: down.edge },
  month: { gap: down.edge },
  pictures: { flexWrap: 'wrap', justifyContent: 'flex-start', borderRadius: corner.box, ...clipped },
  square: { width: '25%', aspectRatio: 1, padding: 1.5 },
  picture: { width: '100%', height: '100%' },
  documentsScreenContents: { paddingHorizontal: across.edge, paddingVertical: down.edge },
  cards: { flexWrap: 'wrap', justifyContent: 'space-between', rowGap: down.edge },
  column: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: down.edge,
    paddingBottom: height(64),
  },
  disc: {
    width: width(96),
    height: width(96),
    borderRadius: width(48),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
