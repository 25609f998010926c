import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/foundation/strings';
import { Touchable } from '@/ui-kit/view/Touchable';
import { ImageModal } from './ImageModal';

interface ImageWrapperProps {
  /** The thumbnail. */
  children: ReactNode;
  /** The picture that the viewer shows. */
  imageUri: string;
}

interface Place {
  left: number;
  top: number;
  width: number;
  height: number;
}

/** Makes a thumbnail open in the viewer, which takes it from its place and puts it back. */
export function ImageWrapper({ children, imageUri }: ImageWrapperProps) {
  const thumbnail = useRef<View>(null);
  const [place, setPlace] = useState<Place>();

  const open = () =>
    thumbnail.current?.measure((_x, _y, width, height, left, top) => {
      setPlace({ left, top, width, height });
    });

  return (
    <>
      <Touchable ref={thumbnail} onPress={open} activeOpacity={0.7} accessibilityLabel={strings.openPicture}>
        {children}
        {place ? <View style={[StyleSheet.absoluteFill, styles.cover]} /> : null}
      </Touchable>
      {place ? <ImageModal {...place} imageUri={imageUri} show onClose={() => setPlace(undefined)} /> : null}
    </>
  );
}

export default ImageWrapper;

const styles = StyleSheet.create({
  cover: { backgroundColor: 'white', borderRadius: 100 },
});
