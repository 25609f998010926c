import '@/foundation/strings/feature-texts';
import { strings } from '@/foundation/strings';
import { systemCalls } from '@/platform/system-calls';

/** Lets the phone's own call screen ring for the app, and tells whether it may. */
export const prepareCalls = () => systemCalls.prepare({ appName: 'Halvio', notice: strings.ongoingCall });

/** Whether the phone's own call screen may ring for the app. True where there is nothing to be switched on. */
export const hasPhoneAccount = async () => (await prepareCalls()) !== 'no-account';
