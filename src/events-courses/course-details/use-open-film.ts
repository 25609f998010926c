import { useRef, useState } from 'react';
import { rememberPlace } from '@/foundation/here';
import { navigate } from '@/foundation/navigation';
import { strings } from '@/foundation/strings';
import { isInCall } from '@/platform/audio';
import { localText } from '@/server/app-types';
import {
  type CourseVideoRecord,
  getVideoLink,
  holdVideoLink,
  knownFilm,
  readSeenDuration,
} from '@/server/courses';
import { type CourseVideoStatus } from './video-status';

interface FilmOpening {
  courseId: string;
  /** Without a connection only films that are at hand can open. */
  isPaused: boolean;
  setVideoStatus: (status: CourseVideoStatus) => void;
  /** Says why no film opens now. */
  onRefuse: (text: string) => void;
}

/** Opens the films of a course. The last tap counts, and only while the patient waits on the page. */
export function useOpenFilm({ courseId, isPaused, ...says }: FilmOpening) {
  const [loadingId, setLoadingId] = useState<string>();
  const lastTap = useRef<{ _id: string }>(undefined);

  const showVideo = async (video: Omit<CourseVideoRecord, 'thumbnailUrl'>) => {
    const { _id, url, duration } = video;
    if (lastTap.current?._id === _id) return;
    // Phones show no film then, so that the call keeps its microphone.
    if (isInCall()) return says.onRefuse(strings.ongoingCall);
    const isStillHere = rememberPlace();
    const tap = { _id };
    const isWanted = () => lastTap.current === tap && isStillHere();
    lastTap.current = tap;
    try {
      const known = await knownFilm(video);
      if (!known && isPaused) return says.onRefuse(strings.makeSureYourConnected);
      if (!known) setLoadingId(_id);
      const [uri, seenDuration] = await Promise.all([
        known?.uri ?? getVideoLink(courseId, url),
        readSeenDuration(courseId, _id),
      ]);
      if (!isWanted()) return undefined;
      if (!known) holdVideoLink(_id, uri);
      const title = localText(video.title);
      navigate('display-video', {
        title,
        duration,
        _id,
        uri,
        courseId,
        seenDuration,
        isLoaded: known?.isLoaded,
      });
    } catch {
      if (!isWanted()) return undefined;
      says.setVideoStatus({
        text: strings.someThingWentWrong,
        textVariat: 'BlackBase',
        variant: 'OrangeBase',
        onError: () => void showVideo(video),
      });
    } finally {
      if (lastTap.current === tap) {
        lastTap.current = undefined;
        setLoadingId(undefined);
      }
    }
  };
  return { loadingId, showVideo };
}
