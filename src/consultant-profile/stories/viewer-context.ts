import { createContext, use } from 'react';

interface Viewer {
  /** Slides out of sight and leaves. */
  close: () => void;
  /** Leaves at once, for what opens next. */
  leave: () => void;
  /** A touch that drags is no tap. */
  isDragged: () => boolean;
}

const nothing = () => {};

export const ViewerContext = createContext<Viewer>({
  close: nothing,
  leave: nothing,
  isDragged: () => false,
});

/** The full-screen viewer around a group of stories. */
export const useViewer = () => use(ViewerContext);
