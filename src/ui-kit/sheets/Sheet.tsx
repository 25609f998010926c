import { type ReactNode, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { across, corner, down } from '@/foundation/look';
import { height, phoneWidth, useCustomInsets } from '@/foundation/sizing';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { AppBottomSheet } from './AppBottomSheet';
import { ModalHeader } from './ModalHeader';
import { SHEET_HANDLE } from './SheetHandle';
import { SheetWindow } from './SheetWindow';
import { useBigModalHeight } from './use-big-modal-height';
import { useFieldInSight } from './use-field-in-sight';
import { type SheetState, useOpenedSheet } from './sheet-state';
import { type ReportHolder } from './use-sheet-report';

export type { SheetState };

interface SheetProps<Value> {
  /** From `useSheet`. Hosts that only have a flag pass `{ show, onClose }`. */
  state: SheetState<Value>;
  title: string;
  /** Only screen readers get the title, because the contents begin with their own. */
  hidesTitle?: boolean;
  /** Goes back to the page before, within the sheet. */
  onBack?: () => void;
  /** An icon at the start of the header, in place of the back arrow. */
  start?: ReactNode;
  /** Replaces the cross, on a page where a wrong tap mustn't close the sheet. */
  end?: ReactNode;
  /** The sheet's `ActionButton`. It stays in sight when the contents scroll. */
  action?: ReactNode;
  /**
   * The sheet nearly fills the screen, whatever its contents. For pages and long lists. These scroll by
   * themselves, reach from edge to edge, and are drawn once the sheet is up, so that it opens smoothly.
   */
  isTall?: boolean;
  /** The contents hold a wheel: only the header drags the sheet, or that would take the finger from the wheel. */
  hasWheel?: boolean;
  /** Something is running whose result has to be seen. The sheet takes no touches and can't be closed. */
  isBusy?: boolean;
  /** Called when the user wants to close the sheet. The host closes it, or lets it stay. */
  onRequestClose?: () => void;
  /** Receives how far the sheet is open, for the `RecedingPage` behind it. */
  animatedValue?: ReportHolder;
  /** A function gets the value that the sheet was opened with. */
  children: ReactNode | ((value: Value) => ReactNode);
}

/**
 * A sheet with everything that belongs to it: window, header, contents as high as they are, and one button.
 *
 *   const sheet = useSheet<Consultant>();
 *   <Sheet state={sheet} title={…}>{(consultant) => …}</Sheet>
 */
export function Sheet<Value>(props: SheetProps<Value>) {
  const state = useOpenedSheet(props.state);
  return state ? <OpenedSheet {...props} state={state} /> : null;
}

function OpenedSheet<Value>(props: SheetProps<Value>) {
  const {
    state,
    title,
    hidesTitle,
    onBack,
    start,
    end,
    action,
    isTall = false,
    isBusy = false,
    children,
  } = props;
  const { edge, ongoingCallHeaderHeight } = useCustomInsets();
  const tallest = useBigModalHeight(ongoingCallHeaderHeight);
  const [isUp, setIsUp] = useState(false);
  const [heights, setHeights] = useState({ header: 0, contents: 0, action: 0 });
  const [room, setRoom] = useState(Infinity);
  // Phones round a height by the place, and the place depends on the sheet's height: without a limit the sheet would
  // tremble for ever.
  const note = (part: keyof typeof heights, measured: number) =>
    setHeights((before) =>
      Math.abs(measured - before[part]) < 1 ? before : { ...before, [part]: measured },
    );
  const measure =
    (part: keyof typeof heights) =>
    ({ nativeEvent }: LayoutChangeEvent) =>
      note(part, nativeEvent.layout.height);
  const whole = SHEET_HANDLE + heights.header + heights.contents + heights.action + edge;
  const scrolls = isTall || heights.contents > room + 1;
  const { scroller, contents } = useFieldInSight();
  const drawn = () => (typeof children === 'function' ? children(state.value as Value) : children);

  return (
    <SheetWindow name={title} onRequestClose={isBusy ? stay : state.onClose}>
      <AppBottomSheet
        show={state.show}
        name={title}
        height={isTall ? tallest : Math.max(height(234), whole)}
        animatedValue={props.animatedValue}
        onClose={state.onClose}
        onRequestClose={props.onRequestClose}
        onOpenAnimationFinished={() => setIsUp(true)}
        onCloseAnimationFinished={state.onCloseAnimationFinished}
        avoidsKeyboardOnIos
        dragsContents={!scrolls && !props.hasWheel}
        ignoreClose={isBusy}
        isHeaderInFront={!isBusy}
        PanGestureComponent={
          <View onLayout={measure('header')} style={phoneWidth}>
            <ModalHeader {...{ title, hidesTitle, onBack, start, end }} onClose={state.onClose} />
          </View>
        }
      >
        {isTall ? (
          <View ref={contents} style={styles.pages}>
            {isUp ? drawn() : <AppLoading />}
          </View>
        ) : (
          <ScrollView
            ref={scroller as never}
            scrollEnabled={scrolls}
            showsVerticalScrollIndicator={false}
            keyboardShouldPersistTaps="handled"
            onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}
            onContentSizeChange={(_width, measured) => note('contents', measured)}
          >
            <View ref={contents} style={styles.contents}>
              {drawn()}
            </View>
          </ScrollView>
        )}
        {action ? (
          <View onLayout={measure('action')} style={styles.action}>
            {action}
          </View>
        ) : null}
        {isBusy ? (
          <View style={[styles.busy, { top: -heights.header - SHEET_HANDLE, bottom: -edge }]}>
            <AppSpinner size={32} color="white" />
          </View>
        ) : null}
      </AppBottomSheet>
    </SheetWindow>
  );
}

const stay = () => {};

const styles = StyleSheet.create({
  pages: { ...phoneWidth, flex: 1 },
  contents: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.close },
  action: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.edge },
  busy: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: corner.sheet,
    borderTopRightRadius: corner.sheet,
    backgroundColor: 'rgba(10, 19, 38, 0.4)',
  },
});
