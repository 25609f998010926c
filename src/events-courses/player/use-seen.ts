import { useEffect, useEffectEvent, useRef } from 'react';
import { patientId } from '@/foundation/here';
import { useAddVideoSeen, useAddVideoSeenDuration } from '@/server/courses';

/** How often the place in a running film is kept, in seconds: a phone may end the app without warning. */
const KEEPS_EVERY = 30;

interface Watched {
  /** Missing for a trailer, of which nothing is kept. */
  courseId: string | undefined;
  videoId: string | null | undefined;
  /** Seconds that are stored already: what was seen once stays seen. Where they aren't known, only the end is kept. */
  seenDuration: number | undefined;
}

/** Keeps how far the patient has come in a film, also when they leave in the middle of it. */
export function useSeen({ courseId, videoId, seenDuration = Infinity }: Watched) {
  const { mutate: saveSeen } = useAddVideoSeen();
  const { mutate: saveDuration } = useAddVideoSeenDuration();
  const latest = useRef({ videoId, reached: 0, kept: seenDuration });

  /** A player may still report the previous film when the next one has taken its place. */
  const film = () => {
    if (latest.current.videoId !== videoId) latest.current = { videoId, reached: 0, kept: seenDuration };
    return latest.current;
  };
  const keep = (seconds: number) => {
    // A sign-out takes the player away too, and then there is nobody to keep it for.
    if (!courseId || !videoId || !patientId() || seconds <= film().kept) return;
    film().kept = seconds;
    saveDuration({ courseId, videoId, seenDuration: seconds });
  };
  const leave = useEffectEvent(() => keep(film().reached));
  useEffect(() => () => leave(), []);

  return {
    follow(position: number) {
      const seconds = Math.floor(position);
      film().reached = seconds;
      if (seconds - film().kept >= KEEPS_EVERY) keep(seconds);
    },
    /** The film is over. `duration` is its whole length. */
    finish(duration: number) {
      if (!courseId || !videoId) return;
      film().kept = Math.max(film().kept, duration);
      saveSeen({ courseId, videoId });
      saveDuration({ courseId, videoId, seenDuration: duration });
    },
  };
}
