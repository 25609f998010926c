import { prepareCalls } from './background/prepare-calls';

/** Whether the phone's own call screen may ring for the app. True where there is nothing to be switched on. */
export const hasPhoneAccount = async () => (await prepareCalls()) !== 'no-account';
