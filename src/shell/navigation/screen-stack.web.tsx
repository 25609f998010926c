import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type EventMapBase,
  type ParamListBase,
  type StackActionHelpers,
  type StackNavigationState,
  StackRouter,
  type StackRouterOptions,
  useNavigationBuilder,
  useTheme,
} from '@react-navigation/native';
import { memo, type ReactNode, startTransition, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { letTapsThroughLeaving } from '@/platform/motion/leaving';
import { LoadingComponent } from '@/shell/start/LoadingComponent';
import { useOutOfReach } from '@/ui-kit/view/out-of-reach';
import { covered, skipsCovered } from './covered';
import { useKeptFocus, useNoSecondTap } from './hand-over';

type State = StackNavigationState<ParamListBase>;
type Options = {
  /** False if the screen below shows through this one. */
  detachPreviousScreen?: boolean;
};
type Descriptors = Record<string, { options: Options; render: () => ReactNode }>;

/** Only drawn again when its own route changes. */
const Content = memo(({ descriptor }: { descriptor: Descriptors[string] }) => descriptor.render());

type LayerProps = { isInFront: boolean; isVisible: boolean; backgroundColor?: string; children: ReactNode };

function Layer({ isInFront, isVisible, backgroundColor, children }: LayerProps) {
  const noteFocus = useKeptFocus(isInFront);
  const layer = useOutOfReach(!isInFront && (isVisible || !skipsCovered()));
  return (
    <View
      ref={layer}
      onFocus={noteFocus}
      style={[StyleSheet.absoluteFill, { backgroundColor }, isVisible ? null : covered]}
    >
      {children}
    </View>
  );
}

const SCREENS = 'screens';

const showsThrough = ({ options }: Descriptors[string]) => options.detachPreviousScreen === false;

/**
 * Answers each tap with a picture before anything is built or removed. A new screen first shows the
 * placeholder that lies below all screens, and a screen that was left is only hidden at first.
 */
function Screens({ state, descriptors }: { state: State; descriptors: Descriptors }) {
  const { background } = useTheme().colors;
  const [settled, setSettled] = useState(descriptors);
  useEffect(() => startTransition(() => setSettled(descriptors)), [descriptors]);
  useEffect(() => letTapsThroughLeaving(SCREENS), []);
  const keys = state.routes.slice(0, state.index + 1).map(({ key }) => key);
  const lowest = keys.findLastIndex((key) => !showsThrough(descriptors[key]!));
  const isWaiting = !(keys[lowest]! in settled);
  const left = Object.keys(settled).filter((key) => !keys.includes(key));
  useNoSecondTap();
  return (
    <View id={SCREENS} role="main" style={styles.stack}>
      <Layer isInFront={isWaiting} isVisible={isWaiting}>
        <LoadingComponent />
      </Layer>
      {[...keys, ...left].map((key, index) => {
        const descriptor = settled[key] && (descriptors[key] ?? settled[key]);
        return (
          <Layer
            key={key}
            isInFront={index === keys.length - 1}
            isVisible={index >= lowest && index < keys.length}
            backgroundColor={descriptor && !showsThrough(descriptor) ? background : undefined}
          >
            {descriptor ? <Content descriptor={descriptor} /> : null}
          </Layer>
        );
      })}
    </View>
  );
}

function ScreenStack(
  props: DefaultNavigatorOptions<ParamListBase, string | undefined, State, Options, EventMapBase, unknown>,
) {
  const { state, descriptors, render } = useNavigationBuilder<
    State,
    StackRouterOptions,
    StackActionHelpers<ParamListBase>,
    Options,
    EventMapBase
  >(StackRouter, props);
  return render(<Screens state={state} descriptors={descriptors} />);
}

/** Browsers change screens without an animation, so the code that animates them on phones isn't needed. */
export const createScreenStack = createNavigatorFactory(ScreenStack);

const styles = StyleSheet.create({
  stack: { flex: 1, zIndex: 0 },
});
