import {
  type ComponentType,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useRef,
  useState,
  type DependencyList,
} from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle, TextInput } from 'react-native';
import { type WithSpringConfig } from 'react-native-reanimated';
import { useLiveWindow } from '@/platform/window';
import { LabelledField, type LabelledFieldProps } from '@/ui-kit/inputs/LabelledField';
import { AppBottomSheet } from './AppBottomSheet';
import { useModalState } from './sheet-state';
import { SheetWindow } from './SheetWindow';
import { pointsOf, type SnapPoint } from './snap-points';

export interface AppAnimatedBottomSheetHandle {
  open: () => void;
  close: () => void;
  /** Closes the sheet by way of its first snap point. */
  collapse: () => void;
  expand: () => void;
  snapToIndex: (index: number) => void;
  snapToPosition: (position: SnapPoint) => void;
  /** Closes the sheet without an animation. */
  forceClose: () => void;
}

interface AppAnimatedBottomSheetProps {
  ref?: Ref<AppAnimatedBottomSheetHandle>;
  snapPoints?: SnapPoint[];
  backdropOpacity?: number;
  enablePanDownToClose?: boolean;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  /** Replaces some settings of the spring. */
  animationConfig?: SheetAnimationConfig;
  /** Called when the sheet has slid out of sight. */
  onCloseAfterAnimation?: () => void;
  /** Stays at the lower end of the sheet. */
  footerComponent?: ComponentType;
  children?: ReactNode;
}

const defaultSnapPoints = ['50%'];

/**
 * A sheet in a window of its own that the host opens and closes through its reference.
 * @deprecated Nothing uses it; take `Sheet`.
 */
export function AppAnimatedBottomSheet({ ref, ...props }: AppAnimatedBottomSheetProps) {
  const { snapPoints = defaultSnapPoints, footerComponent: Footer } = props;
  const room = useLiveWindow().height;
  const animation = useAnimatedBottomSheetAnimation(props.animationConfig);
  const { modal, bottomSheetRef, isSheetOpen: isOpenRef, handleDismiss } = animation;
  const style = useStyle<ViewStyle>(() => [styles.shadow, props.style], [props.style]);

  const stops = snapPoints.map((point) => pointsOf(point, room));
  const moveTo = (height: number) => bottomSheetRef.current?.moveTo(height);
  const hide = () => {
    isOpenRef.current = false;
    modal.onCloseAnimationFinished();
  };
  useImperativeHandle(ref, () => ({
    open: animation.handlePresent,
    close: handleDismiss,
    collapse: handleDismiss,
    expand: () => moveTo(Math.max(...stops)),
    snapToIndex: (index) => moveTo(stops[index] ?? Math.max(...stops)),
    snapToPosition: (position) => moveTo(pointsOf(position, room)),
    forceClose: hide,
  }));

  if (!modal.visible) return null;
  return (
    <SheetWindow onRequestClose={handleDismiss}>
      <AppBottomSheet
        ref={bottomSheetRef}
        show={modal.show}
        height={Math.max(...stops)}
        stops={stops}
        spring={animation.animationConfigs}
        backdropOpacity={props.backdropOpacity ?? 0.5}
        closesByDrag={props.enablePanDownToClose}
        onCloseAnimationFinished={() => {
          hide();
          props.onCloseAfterAnimation?.();
        }}
        hideHandle
        style={style}
      >
        <View style={styles.indicator} />
        <View style={[styles.content, props.contentContainerStyle]}>{props.children}</View>
        {Footer ? <Footer /> : null}
      </AppBottomSheet>
    </SheetWindow>
  );
}

/** Without a `velocity`. If it led away from the goal, the spring would jump as after an overshoot. */
const DEFAULT_ANIMATION_CONFIG = {
  damping: 35,
  mass: 0.8,
  stiffness: 300,
  overshootClamping: true,
  velocity: 0,
} satisfies WithSpringConfig;

type SheetAnimationConfig = Partial<typeof DEFAULT_ANIMATION_CONFIG>;

function useAnimatedBottomSheetAnimation(animationConfig?: SheetAnimationConfig) {
  const modal = useModalState();
  const bottomSheetRef = useRef<{ moveTo: (height: number) => void }>(null);
  const isSheetOpen = useRef(false);
  return {
    modal,
    bottomSheetRef,
    isSheetOpen,
    animationConfigs: { ...DEFAULT_ANIMATION_CONFIG, ...animationConfig },
    handlePresent: () => {
      modal.onShow();
      isSheetOpen.current = true;
    },
    handleDismiss: () => {
      modal.onClose();
      isSheetOpen.current = false;
    },
  };
}

/** Keeps the same style list until a dependency changes. */
function useStyle<Style>(factory: () => StyleProp<Style>, dependencies: DependencyList = []) {
  const [kept, setKept] = useState(() => ({ dependencies, style: factory() }));
  if (dependencies.every((value, index) => Object.is(value, kept.dependencies[index]))) return kept.style;
  const next = { dependencies, style: factory() };
  setKept(next);
  return next.style;
}

type AppBottomSheetInputProps = Omit<LabelledFieldProps, 'rightItemSpace'>;

/**
 * A labelled text field for sheets.
 * @deprecated Nothing uses it; take `AppInput`.
 */
export function AppBottomSheetInput(props: AppBottomSheetInputProps) {
  return <LabelledField {...props} Field={TextInput} />;
}

const styles = StyleSheet.create({
  shadow: { boxShadow: '0 2px 3.84px rgba(0, 0, 0, 0.25)', elevation: 5 },
  indicator: {
    width: 40,
    height: 4,
    marginVertical: 10,
    borderRadius: 4,
    alignSelf: 'center',
    backgroundColor: '#DDDDDD',
  },
  content: { flexGrow: 1, flexShrink: 1 },
});
