import { Image } from 'expo-image';
import { useEffect, useState, useSyncExternalStore } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, down, TOUCH } from '@/foundation/look';
import { phoneWidth, useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { cutPhoto, type Frame, type Photo, type Size } from '@/platform/photos';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { type Corner, fit, moved, resized, toPicture } from './frame';
import { currentQuestion, onQuestion } from '.';

/** Belongs on each screen that sends pictures. It shows itself when `framePhoto` asks. */
export function PhotoFrame() {
  const question = useSyncExternalStore(onQuestion, currentQuestion, currentQuestion);
  // If the screen closes before the patient has confirmed the picture, it must not be sent.
  useEffect(() => () => currentQuestion()?.answer(undefined), []);
  return question ? (
    <Framing key={question.photo.uri} photo={question.photo} onDone={question.answer} />
  ) : null;
}

interface FramingProps {
  photo: Photo;
  onDone: (framed: Photo | undefined) => void;
}

function Framing({ photo, onDone }: FramingProps) {
  // This window has the lower edge to itself, also when a sheet has asked.
  const { top, edge } = useCustomInsets();
  const [shown, setShown] = useState<Size>();
  const [frame, setFrame] = useState<Frame>();
  const [isCutting, setIsCutting] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);

  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const size = fit(photo, layout);
    setShown(size);
    setFrame({ x: 0, y: 0, ...size });
  };
  const use = async () => {
    if (!shown || !frame) return;
    setIsCutting(true);
    try {
      onDone(await cutPhoto(photo, { frame: toPicture(frame, shown, photo) }));
    } catch {
      setHasFailed(true);
      setIsCutting(false);
    }
  };

  return (
    <SheetWindow name={strings.choosePart} onRequestClose={() => onDone(undefined)}>
      <View
        {...hiddenFromRecordings}
        style={[styles.page, { paddingTop: top + down.edge, paddingBottom: edge + down.edge }]}
      >
        <AppText accessibilityRole="header" look="body" strong variant="white" textAlign="center">
          {strings.choosePart}
        </AppText>
        <View onLayout={measure} style={styles.room}>
          {shown && frame ? (
            <GestureHandlerRootView style={shown}>
              {/* With "fill" Android would read the whole photo, and older ones end the app for a large one. */}
              <Image source={photo.uri} contentFit="contain" accessibilityLabel="" style={shown} />
              <Mask frame={frame} shown={shown} onChange={setFrame} />
            </GestureHandlerRootView>
          ) : null}
        </View>
        {hasFailed ? (
          <AppText look="text" variant="white" textAlign="center">
            {strings.someThingWentWrong}
          </AppText>
        ) : null}
        <Row style={styles.buttons}>
          <ActionButton
            kind="secondary"
            btnText={strings.close}
            onPress={() => onDone(undefined)}
            btnStyle={styles.half}
          />
          <ActionButton
            btnText={strings.usePicture}
            isLoading={isCutting}
            onPress={() => void use()}
            btnStyle={styles.half}
          />
        </Row>
      </View>
    </SheetWindow>
  );
}

const corners: Corner[] = [
  { right: false, lower: false },
  { right: true, lower: false },
  { right: false, lower: true },
  { right: true, lower: true },
];

interface MaskProps {
  frame: Frame;
  shown: Size;
  onChange: (frame: Frame) => void;
}

/** Darkens the part that is cut off. The frame is moved by its middle, and resized by its corners. */
function Mask({ frame, shown, onChange }: MaskProps) {
  const [held, setHeld] = useState(frame);
  const drag = (change: (x: number, y: number) => Frame) =>
    Gesture.Pan()
      .runOnJS(true)
      .minDistance(0)
      .onBegin(() => setHeld(frame))
      .onUpdate(({ translationX, translationY }) => onChange(change(translationX, translationY)));
  const { x, y, width, height } = frame;
  return (
    <View style={StyleSheet.absoluteFill}>
      <View style={[styles.dark, { top: 0, left: 0, right: 0, height: y }]} />
      <View style={[styles.dark, { top: y + height, left: 0, right: 0, bottom: 0 }]} />
      <View style={[styles.dark, { top: y, left: 0, width: x, height }]} />
      <View style={[styles.dark, { top: y, left: x + width, right: 0, height }]} />
      <GestureDetector gesture={drag((byX, byY) => moved(held, byX, byY, shown))}>
        <View collapsable={false} style={[styles.frame, { left: x, top: y, width, height }]} />
      </GestureDetector>
      {corners.map((corner) => (
        <GestureDetector
          key={`${corner.right}${corner.lower}`}
          gesture={drag((byX, byY) => resized(held, corner, byX, byY, shown))}
        >
          <View
            collapsable={false}
            style={[
              styles.handle,
              {
                left: (corner.right ? x + width : x) - TOUCH / 2,
                top: (corner.lower ? y + height : y) - TOUCH / 2,
              },
            ]}
          >
            <View style={styles.knob} />
          </View>
        </GestureDetector>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: down.edge, backgroundColor: 'black' },
  room: { flex: 1, marginHorizontal: across.apart, alignItems: 'center', justifyContent: 'center' },
  dark: { position: 'absolute', backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  frame: { position: 'absolute', borderWidth: 2, borderColor: 'white' },
  handle: {
    position: 'absolute',
    width: TOUCH,
    height: TOUCH,
    alignItems: 'center',
    justifyContent: 'center',
  },
  knob: { width: 16, height: 16, borderRadius: 8, backgroundColor: 'white' },
  buttons: { ...phoneWidth, gap: across.near, paddingHorizontal: across.edge },
  half: { flex: 1 },
});
