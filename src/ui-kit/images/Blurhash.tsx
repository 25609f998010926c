import { View } from 'react-native';
import { blurhashUri } from './decode-blurhash';
import { type BlurhashProps } from './Blurhash.native';

/** Paints the blurred preview of a picture so that it fills its box. */
export function Blurhash({ blurhash, ...rest }: BlurhashProps) {
  const uri = blurhashUri(blurhash);
  return (
    <View {...rest}>
      {uri ? <img src={uri} alt="" style={{ width: '100%', height: '100%', display: 'block' }} /> : null}
    </View>
  );
}
