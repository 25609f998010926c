/** Names the chat of a consultant and a patient in the realtime database. Their appointments share it. */
export type ChatId = string;

export const chatIdOf = (consultantId: string, patientId: string): ChatId => `${consultantId}${patientId}`;
