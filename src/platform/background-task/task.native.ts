import { AppState, Platform } from 'react-native';
import runner from 'react-native-background-actions';
import { checkPermission } from '../permissions';
import { type TaskNotice } from './types';

const LOOKS_EVERY = 1000;

const look = { taskIcon: { name: 'ic_launcher', type: 'mipmap' }, color: '#ff00ff' };

const isInFront = () => AppState.currentState === 'active';

const devices = ['microphone', 'camera'] as const;

/** What the task says it uses. If that isn't allowed or can't begin from behind, Android ends the app. */
async function typesNow() {
  const asked = isInFront() ? devices : [];
  const answers = await Promise.all(asked.map(checkPermission));
  return ['phoneCall' as const, ...asked.filter((_, index) => answers[index] === 'granted')];
}

/** Starts and stops take a while each, and must not overtake one another. */
let turn: Promise<void> = Promise.resolve();
function inTurn(work: () => Promise<void>) {
  if (Platform.OS === 'android') turn = turn.then(work).catch(() => {});
  return turn;
}

let timer: ReturnType<typeof setInterval> | undefined;

async function stop() {
  clearInterval(timer);
  timer = undefined;
  if (runner.isRunning()) await runner.stop();
}

export const stopTask = () => inTurn(stop);

export const startTask = ({ describe, ...notice }: TaskNotice) =>
  inTurn(async () => {
    await stop();
    let types: Awaited<ReturnType<typeof typesNow>> = [];
    const start = async () => {
      types = [];
      const next = await typesNow();
      const untilStopped = () => new Promise<void>(() => {});
      await runner.start(untilStopped, { ...look, ...notice, foregroundServiceType: next });
      types = next;
      // Android ends an app that stops a task before its notice is there.
      await new Promise((resolve) => setTimeout(resolve, LOOKS_EVERY));
    };
    const keepUp = async () => {
      if (timer !== own) return;
      // The patient may allow more during the call, which must then go on behind other apps too.
      const isComplete = runner.isRunning() && types.length > devices.length;
      if (!isComplete && isInFront() && (await typesNow()).length > types.length) {
        if (runner.isRunning()) await runner.stop();
        return start();
      }
      const taskDesc = describe?.() ?? notice.taskDesc;
      if (taskDesc === notice.taskDesc || !runner.isRunning()) return;
      notice.taskDesc = taskDesc;
      await runner.updateNotification({ taskDesc });
    };
    const own = setInterval(() => void inTurn(keepUp), LOOKS_EVERY);
    timer = own;
    await start();
  });
