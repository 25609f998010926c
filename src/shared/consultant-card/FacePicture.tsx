import { type FacePictureProps } from './FacePicture.native';

/** A bare image scrolls much faster in browsers than the image library's, which adds layers. */
export function FacePicture({ uri, size, onLoad, onError }: FacePictureProps) {
  return (
    <img
      src={uri}
      alt=""
      decoding="async"
      draggable={false}
      onLoad={onLoad}
      onError={onError}
      style={{ width: size, height: size, borderRadius: size / 2, objectFit: 'cover' }}
    />
  );
}
