/*
 * Builds the blue icons for microphone, camera and files, which share one look.
 */
import { blue, circle, outline } from './draw';
import { microphone, photo } from './shapes';

/**
 * The grid stays at 24, so at 32 the lines of 1.5 come out 2 wide.
 */
const device = { color: blue, size: 32 };

export const micIcon = outline(microphone, device);
export const cameraIcon = outline(
  `M8.6 4.9l-.9 1.35a1.5 1.5 0 0 1-1.25.65H5.5a2.75 2.75 0 0 0-2.75 2.75v7.6A2.75 2.75 0 0 0 5.5 20h13a2.75 2.75 0 0 0 2.75-2.75v-7.6A2.75 2.75 0 0 0 18.5 6.9h-.95a1.5 1.5 0 0 1-1.25-.65l-.9-1.35A1.5 1.5 0 0 0 14.15 4.25h-4.3a1.5 1.5 0 0 0-1.25.65z${circle(12, 13.25, 3.5)}`,
  device,
);
/** Photos and files. */
export const filesIcon = outline(photo, device);
