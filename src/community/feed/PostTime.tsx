import { useClock } from '@/foundation/clock';
import { formatDate, momentOf } from '@/foundation/text';
import { PlainText } from '@/ui-kit/view/Plain';
import { usePostLook } from './post-look';

interface PostTimeProps {
  createdAt: string;
  /** Something stands before it. */
  isSecond: boolean;
}

/** "09:05 pm", and for a post of another day "05 Mar • 09:05 PM". */
export function PostTime({ createdAt, isSecond }: PostTimeProps) {
  const look = usePostLook();
  const written = momentOf(createdAt);
  const isToday = useClock((now) => new Date(now).toDateString() === new Date(written ?? 0).toDateString());
  if (written === undefined) return null;
  const parts = isToday
    ? [formatDate(written, 'hh:mm a')]
    : [formatDate(written, 'DD MMM'), formatDate(written, 'hh:mm A')];
  return parts.map((part, at) => [
    at > 0 || isSecond ? (
      <PlainText key={`${part} dot`} aria-hidden style={look.dot}>
        •
      </PlainText>
    ) : null,
    <PlainText key={part} style={look.time}>
      {part}
    </PlainText>,
  ]);
}
