import { type ReactNode } from 'react';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import { BubbleFrame, type BubbleFrameProps } from './BubbleFrame';
import { useBubbleStyles } from './bubble-styles';
import { DeliveryMark } from './DeliveryMark';

interface MediaBubbleProps extends Omit<BubbleFrameProps, 'hidesMissingFace'> {
  /** At the left of the foot, such as the size of a file. */
  footLabel?: string | null;
  /** For a player, which needs more room than a picture. */
  isWide?: boolean;
  /** Lies over the whole bubble. */
  cover?: ReactNode;
}

/** The bubble of pictures, documents and voice notes, with its time and mark at the foot. */
export function MediaBubble({ footLabel, isWide, cover, children, ...frame }: MediaBubbleProps) {
  const { item } = frame;
  const look = useBubbleStyles();
  const label = item.isMine ? look.myLabel : look.theirLabel;
  return (
    <BubbleFrame {...frame}>
      <PlainView style={[look.media, isWide && look.wide, item.isMine ? look.myMedia : look.theirMedia]}>
        {children}
        <PlainView style={look.foot}>
          <PlainText numberOfLines={1} style={label}>
            {footLabel}
          </PlainText>
          <PlainView style={look.moment}>
            <PlainText style={label}>{item.timeLabel}</PlainText>
            {item.isMine ? <DeliveryMark isOnBlue item={item} /> : null}
          </PlainView>
        </PlainView>
        {cover}
      </PlainView>
    </BubbleFrame>
  );
}
