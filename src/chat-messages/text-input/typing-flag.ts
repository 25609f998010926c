/** So long after the last change nobody is typing any more. */
const PAUSE = 1000;

export type TypingFlag = ReturnType<typeof makeTypingFlag>;

/** Says that the patient is typing at the start of each burst of changes, and that they aren't at its end. */
export function makeTypingFlag(write: (isTyping: boolean) => void) {
  let isTyping = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  function set(next: boolean) {
    clearTimeout(timer);
    if (next) timer = setTimeout(() => set(false), PAUSE);
    if (next !== isTyping) write(next);
    isTyping = next;
  }
  // What an earlier visit has left may still say otherwise.
  write(false);

  return {
    follow: (text: string) => set(text.trim() !== ''),
    end: () => set(false),
  };
}
