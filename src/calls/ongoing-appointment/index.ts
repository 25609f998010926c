export { DragHandle } from './DragHandle';
export { type Drag, useDrag } from './use-drag';
