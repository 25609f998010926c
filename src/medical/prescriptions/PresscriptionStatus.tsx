import { strings } from '@/foundation/strings';
import { type ColorName } from '@/foundation/theme';
import { type DispensingOrderStatus } from '@/server/medical';
import { StatusPill } from '@/ui-kit/states/StatusPill';

// Green letters can't be read on the green ground.
const going = { ground: 'Green02', text: 'BlackBase' } as const;
const ended = { ground: 'Red02', text: 'RedBase' } as const;

const colors: Record<DispensingOrderStatus, { ground: ColorName; text: ColorName }> = {
  pending: going,
  CREATED: going,
  approved: going,
  READY_FOR_PICKUP_OR_DELIVERY: going,
  DELIVERED_TO_CLIENT: { ground: 'Support-3/Base', text: 'WhiteBase' },
  rejected: ended,
  STORE_CHANGED: going,
  CANCELLATION_REQUESTED: ended,
};

/** How far the pharmacy is with a medicine. Nothing for what only the pharmacy understands. */
export function PresscriptionStatus({ status }: { status: DispensingOrderStatus }) {
  if (!(status in colors)) return null;
  return <StatusPill look={colors[status]}>{strings.dispensingStatus[status]}</StatusPill>;
}
