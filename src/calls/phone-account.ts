/** Whether the phone's own call screen may ring for the app. Until the app rings there, nothing is to be switched on. */
export const hasPhoneAccount = () => Promise.resolve(true);
