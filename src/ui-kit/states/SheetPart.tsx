import { type ReactNode } from 'react';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { type SheetState } from '@/ui-kit/sheets/sheet-state';
import { OptionalPart } from './OptionalPart';

interface Props {
  /** Of the sheet. Hosts draw it while `visible` is set. */
  state: SheetState;
  children: ReactNode;
}

/** Stands around a sheet that is fetched when it opens. If it can't be, a message opens instead, and the page stays. */
export function SheetPart({ state, children }: Props) {
  const isConnected = useAppSelector(({ network }) => network.isConnected);
  const message = isConnected ? strings.someThingWentWrong : strings.makeSureYourConnected;
  return <OptionalPart otherwise={<ErrorWindow state={state} message={message} />}>{children}</OptionalPart>;
}
