import { useEffect, useRef, useState } from 'react';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { localText } from '@/server/app-types';
import { type CourseVideoRecord, findFilm, readSeenDuration } from '@/server/courses';

/** Puts another film into the open player. */
export function useFilmChange(courseId = '') {
  const navigation = useRootNavigation();
  const [change, setChange] = useState<{ film: CourseVideoRecord; hasFailed: boolean }>();
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const play = async (film: CourseVideoRecord) => {
    const { _id, duration } = film;
    setChange({ film, hasFailed: false });
    try {
      const [place, seenDuration] = await Promise.all([
        findFilm(courseId, film),
        readSeenDuration(courseId, _id),
      ]);
      if (!isOpen.current) return;
      navigation.setParams({ title: localText(film.title), duration, _id, courseId, seenDuration, ...place });
      setChange(undefined);
    } catch {
      setChange({ film, hasFailed: true });
    }
  };
  return {
    play,
    isWaiting: change?.hasFailed === false,
    /** The film that couldn't be found. */
    missing: change?.hasFailed ? change.film : undefined,
  };
}
