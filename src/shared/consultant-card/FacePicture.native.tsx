import { Image } from 'expo-image';

export interface FacePictureProps {
  uri: string;
  /** The diameter. */
  size: number;
  onLoad: () => void;
  onError: () => void;
}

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
