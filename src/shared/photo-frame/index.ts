import { type Photo } from '@/platform/photos';

type Question = { photo: Photo; answer: (framed: Photo | undefined) => void };

let asked: Question | undefined;
const listeners = new Set<() => void>();

function ask(question: Question | undefined) {
  asked = question;
  listeners.forEach((listener) => listener());
}

export const currentQuestion = () => asked;
export function onQuestion(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/**
 * Lets the patient choose a part of a picture, and writes it as a new file. Undefined if they changed their
 * mind or left the screen. The screen that asks has to draw `PhotoFrame`.
 */
export function framePhoto(photo: Photo): Promise<Photo | undefined> {
  asked?.answer(undefined);
  if (!listeners.size) return Promise.resolve(undefined);
  return new Promise((resolve) => {
    const question: Question = {
      photo,
      answer(framed) {
        resolve(framed);
        if (asked === question) ask(undefined);
      },
    };
    ask(question);
  });
}
