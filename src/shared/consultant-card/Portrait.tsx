import { onlineManager } from '@tanstack/react-query';
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useAfter } from '@/foundation/here';
import { width } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { outline } from '@/ui-kit/icons/draw';
import { person } from '@/ui-kit/icons/shapes';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { Blurhash } from '@/ui-kit/images/Blurhash';
import { PlainView } from '@/ui-kit/view/Plain';
import { FacePicture } from './FacePicture';
import { useCardStyles } from './card-styles';

interface FaceProps {
  uri: string;
  blurhash: string;
  /** The diameter, if it is another one than on a card. */
  size?: number;
}

interface PortraitProps extends Omit<FaceProps, 'size'> {
  /** A mark at the edge of the circle. */
  children?: ReactNode;
}

/** A consultant's face, in a circle that is there at once. */
export function Portrait({ uri, blurhash, children }: PortraitProps) {
  const look = useCardStyles();
  return (
    <PlainView style={[look.portrait, children ? look.marked : null]}>
      <Face key={uri} uri={uri} blurhash={blurhash} />
      {children}
    </PlainView>
  );
}

/** Milliseconds before the preview is painted, which is slow. Most pictures come sooner. */
const PATIENCE = 100;

/** The picture alone. Its host draws the circle behind it. */
export function Face({ uri, blurhash, size = side }: FaceProps) {
  const look = useCardStyles();
  const isLoaded = useRef(false);
  const [isSlow, setIsSlow] = useState(false);
  const [isMissing, setIsMissing] = useState(!uri);
  useAfter(PATIENCE, () => setIsSlow(!isLoaded.current));

  if (isMissing) return <MissingFace size={size / 2} onConnection={() => setIsMissing(!uri)} />;
  return (
    <>
      {isSlow && blurhash ? <Blurhash blurhash={blurhash} style={[look.preview, circle(size)]} /> : null}
      <FacePicture
        uri={uri}
        size={size}
        onLoad={() => {
          isLoaded.current = true;
          setIsSlow(false);
        }}
        onError={() => setIsMissing(true)}
      />
    </>
  );
}

/** Stands in for a picture that is missing, or couldn't be loaded without a connection. */
function MissingFace({ size, onConnection }: { size: number; onConnection: () => void }) {
  const { Blue01 } = useColors();
  const retry = useEffectEvent(onConnection);
  useEffect(() => onlineManager.subscribe((isOnline) => isOnline && retry()), []);
  return <SvgMarkup xml={faceless} width={size} height={size} stroke={Blue01} />;
}

const faceless = outline(person);
const side = width(56);
const circle = (size: number) => ({ width: size, height: size, borderRadius: size / 2 });
