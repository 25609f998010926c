import { type Ref } from 'react';
import { View, type ViewProps } from 'react-native';
import { blurhashUri } from './decode-blurhash';

export interface BlurhashProps extends ViewProps {
  blurhash: string;
  ref?: Ref<View>;
}

/** Paints the blurred preview of a picture so that it fills its box. */
export function Blurhash({ blurhash, ...rest }: BlurhashProps) {
  const uri = blurhashUri(blurhash);
  return (
    <View {...rest}>
      {uri ? <img src={uri} alt="" style={{ width: '100%', height: '100%', display: 'block' }} /> : null}
    </View>
  );
}
