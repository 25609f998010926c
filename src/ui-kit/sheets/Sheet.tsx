import { type ReactNode, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { across, down } from '@/foundation/look';
import { height, phoneWidth, useCustomInsets } from '@/foundation/sizing';
import { AppBottomSheet } from './AppBottomSheet';
import { ModalHeader } from './ModalHeader';
import { SHEET_HANDLE } from './SheetHandle';
import { SheetWindow } from './SheetWindow';
import { useFieldInSight } from './use-field-in-sight';
import { type useModalState } from './use-modal-state';

interface SheetProps<Value> {
  /** Of `useSheet`, or of `useModalState` for sheets that are opened with nothing. */
  state: ReturnType<typeof useModalState> & { value?: Value };
  title: string;
  /** Goes back a page inside the sheet. */
  onBack?: () => void;
  /** The sheet's `ActionButton`. It stays in sight below whatever scrolls. */
  action?: ReactNode;
  /** A function receives what the sheet was opened with. */
  children: ReactNode | ((value: Value) => ReactNode);
}

/**
 * A sheet with everything that belongs to it: window, header, contents as high as they are, and one button.
 *
 *   const sheet = useSheet<Consultant>();
 *   <Sheet state={sheet} title={…}>{(consultant) => …}</Sheet>
 */
export function Sheet<Value>(props: SheetProps<Value>) {
  return props.state.visible ? <OpenedSheet {...props} /> : null;
}

function OpenedSheet<Value>({ state, title, onBack, action, children }: SheetProps<Value>) {
  const { bottom } = useCustomInsets();
  const [heights, setHeights] = useState({ header: 0, contents: 0, action: 0 });
  const [room, setRoom] = useState(Infinity);
  const note = (part: keyof typeof heights, measured: number) =>
    setHeights((before) => ({ ...before, [part]: measured }));
  const measure =
    (part: keyof typeof heights) =>
    ({ nativeEvent }: LayoutChangeEvent) =>
      note(part, nativeEvent.layout.height);
  const whole = SHEET_HANDLE + heights.header + heights.contents + heights.action + bottom;
  const scrolls = heights.contents > room + 1;
  const { scroller, contents } = useFieldInSight();

  return (
    <SheetWindow name={title} onRequestClose={state.onClose}>
      <AppBottomSheet
        show={state.show}
        name={title}
        height={Math.max(height(234), whole)}
        onClose={state.onClose}
        onCloseAnimationFinished={state.onCloseAnimationFinished}
        avoidsKeyboardOnIos
        dragsContents={!scrolls}
        PanGestureComponent={
          <View onLayout={measure('header')} style={phoneWidth}>
            <ModalHeader title={title} onBack={onBack} onClose={state.onClose} />
          </View>
        }
      >
        <ScrollView
          ref={scroller as never}
          scrollEnabled={scrolls}
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}
          onContentSizeChange={(_width, measured) => note('contents', measured)}
        >
          <View ref={contents} style={styles.contents}>
            {typeof children === 'function' ? children(state.value as Value) : children}
          </View>
        </ScrollView>
        {action ? (
          <View onLayout={measure('action')} style={styles.action}>
            {action}
          </View>
        ) : null}
      </AppBottomSheet>
    </SheetWindow>
  );
}

const styles = StyleSheet.create({
  contents: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.close },
  action: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.edge },
});
