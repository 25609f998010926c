import { useEffect, useRef, useState, type ComponentType, type ReactNode, type Ref } from 'react';
import {
  KeyboardAvoidingView,
  ScrollView,
  StyleSheet,
  View,
  type KeyboardAvoidingViewProps,
  type ScrollViewProps,
} from 'react-native';
import { ScrollView as GestureScrollView } from 'react-native-gesture-handler';
import { IsIos } from '@/foundation/constants';
import { useAfter } from '@/foundation/here';
import { isPhoneApp } from '@/platform/device';
import { useKeyboardHeight } from '@/platform/keyboard';

interface AppKeyboardAvoidingProps extends KeyboardAvoidingViewProps {
  /** The form. */
  children?: ReactNode;
  /** Stands below the form, and moves up with the keyboard. */
  childAfterScrolling?: ReactNode;
  scrollViewProps?: ScrollViewProps;
  /** Scrolls to the end whenever the keyboard comes up. */
  enabledScrollDown?: boolean;
  /** For forms inside containers that are dragged. */
  gestureHandler?: boolean;
  /** For forms inside sheets. */
  bottomSheet?: boolean;
}

/** Keeps a form above the on-screen keyboard. */
export function AppKeyboardAvoiding(props: AppKeyboardAvoidingProps) {
  const {
    children,
    childAfterScrolling,
    // On Android the keyboard no longer makes windows lower that reach behind the system bars. If a window
    // does get lower, the keyboard covers nothing, and this adds nothing.
    behavior = 'padding',
    style,
    scrollViewProps,
    enabledScrollDown = false,
    gestureHandler = false,
    bottomSheet = false,
    ...rest
  } = props;
  const scroller = useRef<ScrollView>(null);
  const { frame, above, ...measuring } = useRoomAbove(isPhoneApp && !bottomSheet);
  const keyboard = useKeyboardHeight();
  const isKeyboardUp = keyboard > 0;

  // iPhones announce the keyboard before it moves, so there the form has its new height earlier.
  const settled = IsIos ? 50 : 150;
  useAfter(enabledScrollDown && isKeyboardUp ? settled : undefined, () =>
    scroller.current?.scrollToEnd({ animated: true }),
  );

  useEffect(() => {
    if (isPhoneApp || !isKeyboardUp) return;
    // The browser scrolled to the field while the form was still higher, so it has to scroll again.
    const field = document.activeElement;
    const form = scroller.current as unknown as HTMLElement | null;
    if (field && form?.contains(field)) field.scrollIntoView({ block: 'center' });
  }, [isKeyboardUp]);

  const Scroller = (gestureHandler || bottomSheet ? GestureScrollView : ScrollView) as ComponentType<
    ScrollViewProps & { ref: Ref<ScrollView> }
  >;
  return (
    <View
      {...measuring}
      ref={frame}
      // In a browser the keyboard covers the page without changing its size.
      style={[styles.frame, style, !isPhoneApp && isKeyboardUp && { paddingBottom: keyboard }]}
    >
      <KeyboardAvoidingView
        keyboardVerticalOffset={above}
        {...rest}
        behavior={behavior}
        style={styles.contents}
      >
        <Scroller
          ref={scroller}
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          {...scrollViewProps}
          style={[styles.scroller, scrollViewProps?.style]}
        >
          {children}
        </Scroller>
        {childAfterScrolling}
      </KeyboardAvoidingView>
    </View>
  );
}

/** The distance from the window's top to the form. The system's view only knows its place in its parent. */
function useRoomAbove(isNeeded: boolean) {
  const frame = useRef<View>(null);
  const [above, setAbove] = useState(0);
  const measure = () => frame.current?.measureInWindow((_x, y) => setAbove(Math.max(0, y)));
  // The page may still be sliding in at the layout. The tap on a field comes before the keyboard.
  return { frame, above, ...(isNeeded && { onLayout: measure, onTouchStart: measure }) };
}

const styles = StyleSheet.create({
  frame: { flexGrow: 1, flexShrink: 1, justifyContent: 'center', alignSelf: 'stretch' },
  contents: { flex: 1, justifyContent: 'center' },
  scroller: { alignSelf: 'stretch', flex: 1 },
});
