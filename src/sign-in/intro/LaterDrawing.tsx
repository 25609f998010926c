import { type ComponentType, useEffect, useState } from 'react';
import { View } from 'react-native';
import { useIntroStyle } from './use-intro-style';

/** Holds the place of a drawing until it is there. Without a connection the page goes on without it. */
export function LaterDrawing({ load }: { load: () => Promise<ComponentType> }) {
  const { circleBox } = useIntroStyle();
  const [Drawing, setDrawing] = useState<ComponentType>();
  useEffect(() => {
    load().then(
      (drawing) => setDrawing(() => drawing),
      () => {},
    );
  }, [load]);
  return Drawing ? <Drawing /> : <View style={circleBox} />;
}
