import { type ChatDisplayMessage } from '@/shared/conversation/message';
import { isCallLog } from '../bubbles/CallTypeComponent';

const kinds = {
  AUTOMATIC: 'received',
  NEW_HELD_APPOINTMENT: 'received',
  image: 'image',
  file: 'file',
  voice: 'voice',
  perscription: 'recommendation',
  medicinePrescription: 'document',
  'ACCEPTED-MEDICAL-RECORD': 'document',
  'case-study': 'caseStudy',
  'TREATMENT-PLAN': 'plan',
  'NEW_TREATMENT-PLAN': 'plan',
  CONSULTANT_ZIRIDU_DELEGATION: 'laboratory',
  ZIRIDU_ANALYSIS_COMPLETED: 'laboratory',
  ACCEPTED_METHODS: 'method',
} as const;

export type Drawing = 'call' | 'sent' | (typeof kinds)[keyof typeof kinds];

const isKnown = (type: string): type is keyof typeof kinds => Object.hasOwn(kinds, type);

/** What draws a message; nothing for a kind that this version of the app doesn't know. */
export function drawingOf(item: Pick<ChatDisplayMessage, 'type' | 'callType' | 'deleted' | 'isMine'>) {
  const { type, callType, deleted, isMine } = item;
  if (isCallLog(callType)) return 'call';
  if (deleted && isWithdrawnReport(item)) return undefined;
  if (type === 'text' || (deleted && isKnown(type))) return isMine ? 'sent' : 'received';
  return isKnown(type) ? kinds[type] : undefined;
}

/** A medical report, or the request for one, that is no longer there. */
export const isWithdrawnReport = ({ type, deleted }: Pick<ChatDisplayMessage, 'type' | 'deleted'>) =>
  Boolean(deleted) && (type === 'ACCEPTED-MEDICAL-RECORD' || type === 'MEDICAL-RECORD-REQUEST');

export const isLaboratory = ({ type }: Pick<ChatDisplayMessage, 'type'>) =>
  isKnown(type) && kinds[type] === 'laboratory';
