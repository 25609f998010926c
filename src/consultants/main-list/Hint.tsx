import { KindHint } from '@/consultants/list/KindHint';
import { type ConsultantKind } from './use-main-list';

/** Explains the consultants that the switch has brought up. */
export const Hint = ({ type }: { type: ConsultantKind }) => (
  <KindHint key={type} isDoctors={type === 'doctors'} />
);
