import { Image } from 'expo-image';
import { type ReactNode, useState, memo } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  useSharedValue,
  type SharedValue,
  useAnimatedStyle,
  withTiming,
} from 'react-native-reanimated';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useRtl } from '@/foundation/language';
import { across, down, TOUCH } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { download } from '@/platform/files';
import { share } from '@/platform/share';
import { useConversation } from '@/shared/conversation/conversation';
import { type ChatImage } from '@/shared/conversation/message';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { MissingPicture } from '@/ui-kit/images/MissingPicture';
import { Menu, MenuItem } from '@/ui-kit/menu/Menu';
import { SnappingRow } from '@/ui-kit/pages/SnappingRow';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { deleteIcon, shareIcon2, threeDotsIcon, chevronIcon } from '../icons';

interface ImagesModalProps {
  state: SheetState;
  translateY?: ReportHolder;
  /** Windows that open over the gallery. */
  children?: ReactNode;
}

/** Every picture of the chat, one at a time. */
export const ImagesModal = ({ state, translateY, children }: ImagesModalProps) => (
  <Sheet isTall state={state} title={strings.photo} hidesTitle animatedValue={translateY}>
    <View {...hiddenFromRecordings} style={styles.gallery}>
      <Gallery />
      {children}
    </View>
  </Sheet>
);

/**
 * The picture in view, by its key: others may come or go meanwhile. When it is deleted itself, its neighbour moves up.
 */
function usePictureInView(images: ChatImage[]) {
  const { initialScrollIndex } = useConversation();
  const [inView, setInView] = useState<{ start: number; key: string; at: number }>();
  const keep = (at: number) => {
    const key = images[at]?.key;
    if (key) setInView({ start: initialScrollIndex, key, at });
  };
  if (images.length && inView?.start !== initialScrollIndex) {
    keep(Math.min(Math.max(initialScrollIndex, 0), images.length - 1));
  }
  const found = images.findIndex(({ key }) => key === inView?.key);
  const at = found < 0 ? Math.min(inView?.at ?? 0, images.length - 1) : found;
  return [Math.max(at, 0), keep] as const;
}

/** Pictures further away are drawn when they come near. */
const NEAR = 2;

function Gallery() {
  const { images, imagesLoading } = useConversation();
  const [at, setAt] = usePictureInView(images);
  const [room, setRoom] = useState({ width: 0, height: 0 });
  const isZooming = useSharedValue(0);
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setRoom({ width: layout.width, height: layout.height });
  const image = images[at];
  const position = strings.pictureOf(at + 1, images.length);

  return (
    <>
      <Row justifyContent="flex-start" style={styles.top}>
        {image ? <ImagesModalMenu image={image} /> : null}
      </Row>
      <View onLayout={measure} style={styles.pictures}>
        {image && room.height ? (
          <>
            <SnappingRow
              items={images}
              itemWidth={room.width}
              index={at}
              onChoose={setAt}
              label={strings.photo}
              textOf={() => position}
              renderItem={(item, index, place) =>
                Math.abs(index - at) > NEAR ? null : (
                  <FullImageComponent
                    // One that moves up shows nothing of the deleted one before it.
                    key={item.key}
                    item={item}
                    index={index}
                    place={place}
                    isZooming={isZooming}
                    {...room}
                  />
                )
              }
            />
            <Chevrons at={at} count={images.length} isZooming={isZooming} onChoose={setAt} />
          </>
        ) : imagesLoading ? (
          <AppLoading />
        ) : null}
      </View>
      <View style={styles.count}>
        <AppText look="note" variant="GrayBase" textAlign="center">
          {image && !imagesLoading ? position : ''}
        </AppText>
      </View>
    </>
  );
}

/** The ending says which kind of picture it is. */
const pictureName = ({ uri, timestamp }: Pick<ChatImage, 'uri' | 'timestamp'>) =>
  `${timestamp}.${/\.(\w+)$/.exec(uri.split('?')[0]!)?.[1] ?? 'jpg'}`;

function ImagesModalMenu({ image }: { image: ChatImage }) {
  const { setTempMessage, setShowErrorModalMessage, isTicketChat } = useConversation();
  const [isSharing, setIsSharing] = useState(false);

  const shareImage = async () => {
    setIsSharing(true);
    try {
      await share({ file: await download(image.uri, pictureName(image)) });
    } catch {
      setShowErrorModalMessage(strings.pictureNotShared);
    } finally {
      setIsSharing(false);
    }
  };

  if (isSharing) {
    return (
      <View style={styles.button}>
        <AppSpinner size={20} />
      </View>
    );
  }
  return (
    <Menu
      label={strings.selectOption}
      button={<AppIcon icon={threeDotsIcon} size={24} />}
      style={styles.button}
    >
      <MenuItem
        label={strings.share}
        icon={<AppIcon icon={shareIcon2} size={16} />}
        onPress={() => void shareImage()}
      />
      {image.isMine && !image.sending && !isTicketChat ? (
        <MenuItem
          label={strings.deleteMessage}
          icon={<AppIcon icon={deleteIcon} size={16} />}
          onPress={() => setTempMessage({ ...image, onlyToDelete: true })}
        />
      ) : null}
    </Menu>
  );
}

interface FullImageProps {
  item: ChatImage;
  index: number;
  /** Which picture is in view while the row moves. */
  place: SharedValue<number>;
  isZooming: SharedValue<number>;
  width: number;
  height: number;
}

/** One picture, as large as it fits. Two fingers bring it closer for as long as they hold it. */
const FullImageComponent = memo(function FullImage(props: FullImageProps) {
  const { item, index, place, isZooming, width, height } = props;
  const [state, setState] = useState<'loading' | 'shown' | 'missing'>('loading');
  const scale = useSharedValue(1);
  const focalX = useSharedValue(0);
  const focalY = useSharedValue(0);

  const pinch = Gesture.Pinch()
    .onStart(() => isZooming.set(withTiming(1)))
    .onUpdate((event) => {
      scale.set(event.scale);
      focalX.set(event.focalX);
      focalY.set(event.focalY);
    })
    .onFinalize(() => {
      isZooming.set(withTiming(0));
      scale.set(withTiming(1));
    });

  const zoomed = useAnimatedStyle(() => {
    const [right, below] = [focalX.get() - width / 2, focalY.get() - height / 2];
    return {
      transform: [
        { translateX: right },
        { translateY: below },
        { scale: scale.get() },
        { translateX: -right },
        { translateY: -below },
      ],
    };
  }, [width, height]);
  const turned = useAnimatedStyle(() => {
    const share = 1 - 0.3 * Math.min(Math.abs(place.get() - index), 1);
    return { opacity: share, transform: [{ scale: share }] };
  }, [index]);

  return (
    <GestureDetector gesture={pinch}>
      <Animated.View style={[{ width, height }, turned]}>
        <Animated.View style={[StyleSheet.absoluteFill, zoomed]}>
          <Image
            source={item.uri}
            cachePolicy="memory-disk"
            contentFit="contain"
            transition={200}
            accessibilityLabel={strings.photo}
            onLoad={() => setState('shown')}
            onError={() => setState('missing')}
            style={StyleSheet.absoluteFill}
          />
        </Animated.View>
        {state === 'loading' ? <AppLoading /> : null}
        {state === 'missing' ? (
          <View style={styles.missing}>
            <MissingPicture />
          </View>
        ) : null}
      </Animated.View>
    </GestureDetector>
  );
});

interface ChevronsProps {
  at: number;
  count: number;
  /** 1 while fingers hold the picture. */
  isZooming: SharedValue<number>;
  onChoose: (at: number) => void;
}

/** To the pictures beside this one, in the direction of reading. */
function Chevrons({ at, count, isZooming, onChoose }: ChevronsProps) {
  const rtl = useRtl();
  const faded = useAnimatedStyle(() => ({ opacity: 1 - isZooming.get() }));
  const ends = [
    { side: 'left', to: rtl ? at + 1 : at - 1 },
    { side: 'right', to: rtl ? at - 1 : at + 1 },
  ] as const;
  return ends.map(({ side, to }) =>
    to < 0 || to >= count ? null : (
      <Animated.View key={side} style={[styles.place, { [side]: across.edge }, faded]}>
        <Touchable
          aria-label={to < at ? strings.previousPicture : strings.nextPicture}
          onPress={() => onChoose(to)}
        >
          <View style={[styles.disc, side === 'left' && styles.turned]}>
            <AppIcon icon={chevronIcon} size={24} />
          </View>
        </Touchable>
      </Animated.View>
    ),
  );
}

const styles = StyleSheet.create({
  gallery: { flex: 1 },
  top: { minHeight: TOUCH, paddingHorizontal: across.edge },
  pictures: { flex: 1 },
  count: { paddingVertical: down.edge },
  button: { width: TOUCH, height: TOUCH, alignItems: 'center', justifyContent: 'center' },
  missing: { flex: 1 },
  place: { position: 'absolute', top: '50%', marginTop: -TOUCH / 2 },
  disc: {
    width: TOUCH,
    height: TOUCH,
    borderRadius: TOUCH / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(244, 245, 247, 0.8)',
  },
  turned: { transform: [{ rotate: '180deg' }] },
});
