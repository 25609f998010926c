import { Image } from 'expo-image';
import { type FacePictureProps } from './FacePicture';

export function FacePicture({ uri, size, onLoad, onError }: FacePictureProps) {
  return (
    <Image
      source={uri}
      cachePolicy="memory-disk"
      accessibilityLabel=""
      onLoad={onLoad}
      onError={onError}
      style={{ width: size, height: size, borderRadius: size / 2 }}
    />
  );
}
