import { Image } from 'expo-image';
import { View } from 'react-native';
import { type BlurhashProps } from './Blurhash';

export function Blurhash({ blurhash, ...rest }: BlurhashProps) {
  return (
    <View {...rest}>
      <Image source={{ blurhash }} contentFit="fill" style={{ width: '100%', height: '100%' }} />
    </View>
  );
}
