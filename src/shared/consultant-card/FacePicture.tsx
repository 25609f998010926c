import { type FacePictureProps } from './FacePicture.native';

/** Browsers scroll a bare image much faster than the layers around one that the image library brings. */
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
