import { Image } from 'expo-image';
import { type Ref } from 'react';
import { View, type ViewProps } from 'react-native';

export interface BlurhashProps extends ViewProps {
  blurhash: string;
  ref?: Ref<View>;
}

export function Blurhash({ blurhash, ...rest }: BlurhashProps) {
  return (
    <View {...rest}>
      <Image source={{ blurhash }} contentFit="fill" style={{ width: '100%', height: '100%' }} />
    </View>
  );
}
