/** Films and stories. They are heard with the silent switch on, stop other sounds, and never play during a call. */
export { Video } from './Video';
export type { VideoHandle, VideoProgress, VideoProps } from './types';
