/** The key that the patient and the consultant share. Without one the chat works it out for itself. */
export const calculateSharedKey = async (_consultantId: string): Promise<string | null> => null;
