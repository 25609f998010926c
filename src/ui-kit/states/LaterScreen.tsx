import { useRoute } from '@react-navigation/native';
import { Text, View } from 'react-native';

/** Holds the place of a screen that isn't built yet. */
export function LaterScreen() {
  const { name } = useRoute();
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 }}>
      <Text>{name}</Text>
    </View>
  );
}
