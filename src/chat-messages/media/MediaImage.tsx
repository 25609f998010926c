import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { strings } from '@/foundation/strings';
import { type ChatImage } from '@/shared/conversation/message';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { Touchable } from '@/ui-kit/view/Touchable';

interface MediaImageProps {
  item: ChatImage;
  onOpen: (key: string) => void;
}

export const MediaImage = memo(function MediaImage({ item, onOpen }: MediaImageProps) {
  return (
    <Touchable
      activeOpacity={1}
      aria-label={`${strings.photo} ${item.name}`}
      onPress={() => onOpen(item.key)}
      style={styles.square}
    >
      <ImageWithBlurhash
        imageUri={item.uri}
        resizeMode="cover"
        skelton={<AppShimmerPlaceholder width="100%" height="100%" />}
        imageStyle={styles.picture}
      />
    </Touchable>
  );
});

const styles = StyleSheet.create({
  square: { width: '25%', aspectRatio: 1, padding: 1.5 },
  picture: { width: '100%', height: '100%' },
});
