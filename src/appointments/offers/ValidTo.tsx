import { useEffect, useEffectEvent } from 'react';
import { looks } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { AppText } from '@/ui-kit/text/AppText';
import { formatDate, useSecondsLeft } from './countdown';

interface ValidToProps {
  date: string | number | Date;
  /** Stands on a coloured ground. */
  selected: boolean;
  setIsOfferExpired: (isExpired: boolean) => void;
  size?: number;
}

/** How long an offer still stands. */
export function ValidTo({ date, selected, setIsOfferExpired, size = looks.tiny.size }: ValidToProps) {
  const left = useSecondsLeft(date);
  const tell = useEffectEvent(() => setIsOfferExpired(true));
  useEffect(() => {
    if (!left) tell();
  }, [left]);
  return (
    <AppText size={size} variant={selected ? 'white' : 'Support-3/Base'}>
      {`${strings.endsIn} ${formatDate(left)}`}
    </AppText>
  );
}
