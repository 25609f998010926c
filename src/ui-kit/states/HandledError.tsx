import { useEffect, useState } from 'react';
import { Easing, interpolate, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { across } from '@/foundation/look';
import { AppText } from '@/ui-kit/text/AppText';
import { AnimatedRow } from '@/ui-kit/view/AnimatedRow';
import { Spoken } from '@/ui-kit/view/LiveView';

const LINE = 20;

/** The line under a form that says what is wrong. It slides in, and out again when everything is right. */
export function HandledError({ error }: { error?: string }) {
  const [message, setMessage] = useState(error);
  // The words stay until the line has closed.
  if (error && error !== message) setMessage(error);
  const shown = useSharedValue(0);
  const room = useSharedValue(LINE);
  useEffect(() => {
    shown.set(withTiming(error ? 1 : 0, { duration: 500, easing: Easing.linear }));
  }, [error, shown]);
  const line = useAnimatedStyle(() => ({
    height: interpolate(shown.get(), [0, 1], [0, room.get()]),
    opacity: shown.get(),
    transform: [{ translateY: interpolate(shown.get(), [0, 1], [-30, 0]) }],
  }));
  return (
    <AnimatedRow
      aria-hidden={!error}
      role={error ? 'alert' : undefined}
      style={[{ alignItems: 'center' }, line]}
    >
      <AppText
        look="note"
        variant="RedBase"
        // Without this, a long message would cover what follows it.
        onLayout={({ nativeEvent }) => room.set(Math.max(LINE, nativeEvent.layout.height))}
        style={{ flexShrink: 1, paddingHorizontal: across.edge, paddingTop: 1 }}
      >
        {message}
      </AppText>
      {error ? <Spoken isError text={error} /> : null}
    </AnimatedRow>
  );
}
