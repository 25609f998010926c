/** Ends the session: after the account was deleted, or only on this device. */
export type HandleLogOut = (end: { deleteAction: boolean }) => void;
