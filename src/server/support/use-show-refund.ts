import { useEffect, useState } from 'react';
import { serverNow } from '@/foundation/server-time';

const WINDOW = 86_400_000;

type Held = {
  status?: string;
  goldenWarranty?: unknown;
  completed_at?: number | null;
  isRefunded?: unknown;
};

const timeLeft = ({ status, goldenWarranty, completed_at, isRefunded }: Held) =>
  goldenWarranty && status === 'completed' && completed_at && !isRefunded
    ? completed_at + WINDOW - serverNow()
    : 0;

/** True for 24 hours after a session under the golden guarantee, until it is refunded. Ends by itself. */
export function useShowRefund(appointment: Held | null | undefined): boolean {
  const { status, goldenWarranty, completed_at, isRefunded } = appointment ?? {};
  const session = [status, goldenWarranty, completed_at, isRefunded].join();
  const look = () => ({ session, isOpen: timeLeft(appointment ?? {}) > 0 });
  const [seen, setSeen] = useState(look);
  if (seen.session !== session) setSeen(look());

  useEffect(() => {
    const left = timeLeft({ status, goldenWarranty, completed_at, isRefunded });
    if (left <= 0) return undefined;
    const timer = setTimeout(() => setSeen((last) => ({ ...last, isOpen: false })), left);
    return () => clearTimeout(timer);
  }, [status, goldenWarranty, completed_at, isRefunded]);
  return seen.isOpen;
}
