import { width } from '@/foundation/sizing';
import { useSecondsLeft } from '@/foundation/seconds-left';
import { AppText } from '@/ui-kit/text/AppText';

/** Hours, minutes and seconds, always all three: "00:02:05", "120:00:00". */
export const timeLabel = (seconds: number) =>
  [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60]
    .map((part) => String(part).padStart(2, '0'))
    .join(':');

/** What is left until then. Only this text is drawn again each second. */
export function Timer({ expiresAt }: { expiresAt?: number }) {
  return (
    <AppText role="timer" look="tiny" strong variant="BlueBase" textAlign="center" style={style}>
      {timeLabel(useSecondsLeft(expiresAt, 0))}
    </AppText>
  );
}

const style = { minWidth: width(50), fontVariant: ['tabular-nums' as const] };
