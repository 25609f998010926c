import { isIos, isPhoneApp } from '@/platform/device';
import { requestPermission } from '@/platform/permissions';
import { systemCalls } from '@/platform/system-calls';

const loadCalls = () => import('./calls');

/**
 * Follows the calls that the phone itself rings for, from the start of the process on: a push can start it with no
 * screen at all. Everything else is loaded with the first of them.
 */
export async function keepCalling() {
  systemCalls.onPush((push) => void loadCalls().then(({ ring }) => ring(push)));
  systemCalls.onAnswered((id) => void loadCalls().then(({ answer }) => answer(id)));
  systemCalls.onEnded((id) => void loadCalls().then(({ end }) => end(id)));
  if (isIos || !isPhoneApp) return;
  const { prepareCalls } = await import('./prepare-calls');
  await prepareCalls();
  await requestPermission('notifications').catch(() => {});
}
