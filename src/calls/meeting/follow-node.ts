import { onValue } from '@/platform/realtime';
import { signInToFirebase } from '@/server/realtime';

const TRIES_AGAIN_AFTER = 5000;

/** Follows a node of the patient's without any screen, until the returned function is called. */
export function followNode<Value>(patientId: string, path: string, listener: (value: Value | null) => void) {
  let isOver = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let detach = () => {};
  const tryAgain = () => {
    if (!isOver) timer = setTimeout(() => void attach(), TRIES_AGAIN_AFTER);
  };
  async function attach() {
    try {
      await signInToFirebase(patientId);
      // After a refusal no value follows.
      if (!isOver) detach = onValue<Value>(path, listener, tryAgain);
    } catch {
      tryAgain();
    }
  }
  void attach();
  return () => {
    isOver = true;
    clearTimeout(timer);
    detach();
  };
}
