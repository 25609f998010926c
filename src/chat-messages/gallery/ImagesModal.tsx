import { type ReactNode, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, down, TOUCH } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { useConversation } from '@/shared/conversation/conversation';
import { type ChatImage } from '@/shared/conversation/message';
import { SnappingRow } from '@/ui-kit/pages/SnappingRow';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Chevrons } from './Chevrons';
import { FullImageComponent } from './FullImageComponent';
import { ImagesModalMenu } from './ImagesModalMenu';

interface ImagesModalProps {
  state: SheetState;
  translateY: ReportHolder;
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

const styles = StyleSheet.create({
  gallery: { flex: 1 },
  top: { minHeight: TOUCH, paddingHorizontal: across.edge },
  pictures: { flex: 1 },
  count: { paddingVertical: down.edge },
});
