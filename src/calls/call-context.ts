import { defineContext } from '@/foundation/define-context';
import { type useCallData } from './call-screen/use-call-data';

/** What the call's screen hands down to its parts. */
export type CallValues = ReturnType<typeof useCallData>;

export const [CallContext, useCallContext] = defineContext<CallValues>('CallContext');
