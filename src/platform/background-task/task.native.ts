import { Platform } from 'react-native';
import runner from 'react-native-background-actions';
import { checkPermission } from '../permissions';
import { type TaskNotice } from './types';

const DELAY = 1000;

const look = { taskIcon: { name: 'ic_launcher', type: 'mipmap' }, color: '#ff00ff' };

const pause = () => new Promise((resolve) => setTimeout(resolve, DELAY));

/** Android refuses a task that says it uses what the patient hasn't allowed. */
async function typesNow() {
  const asked = ['microphone', 'camera'] as const;
  const answers = await Promise.all(asked.map(checkPermission));
  return ['phoneCall' as const, ...asked.filter((_, index) => answers[index] === 'granted')];
}

/** Starts and stops take a while each, and must not overtake one another. */
let turn: Promise<void> = Promise.resolve();
function inTurn(work: () => Promise<void>) {
  if (Platform.OS === 'android') turn = turn.then(work).catch(() => {});
  return turn;
}

const stop = async () => {
  if (runner.isRunning()) await runner.stop();
};

export const stopTask = () => inTurn(stop);

export const startTask = ({ describe, ...notice }: TaskNotice) =>
  inTurn(async () => {
    await stop();
    let shown = notice.taskDesc;
    const run = async () => {
      // It begins a moment before the runner says that it runs.
      for (await pause(); runner.isRunning(); await pause()) {
        const taskDesc = describe?.() ?? shown;
        if (taskDesc !== shown) await runner.updateNotification({ taskDesc });
        shown = taskDesc;
      }
    };
    await runner.start(run, { ...look, ...notice, foregroundServiceType: await typesNow() });
  });
