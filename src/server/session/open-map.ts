import { openMapChooser } from '@/platform/maps';

/** Lets the patient pick the app that shows the way to a place. */
export const openMap = (latitude: number, longitude: number, title = 'MyLabel'): Promise<void> =>
  openMapChooser({ latitude, longitude, title });
