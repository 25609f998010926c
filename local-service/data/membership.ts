import { defineData } from '../records';

/** What a member has used; nobody is one at the start. */
export type Usage = {
  expired: boolean;
  /** The discount on sessions, in percent. */
  amount: number;
  freeAppointmentsCount: number;
  subscriptionId: { plan: { sessions: number } };
};

export default defineData(() => ({ usages: new Map<string, Usage>() }));
