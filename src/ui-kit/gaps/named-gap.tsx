/*
 * Turns a key of the gap style sheet into an empty component of that size.
 */
import { View } from 'react-native';
import { styles } from './styles';

export function namedGap(name: keyof typeof styles) {
  const style = styles[name];
  return function Gap() {
    return <View style={style} />;
  };
}
