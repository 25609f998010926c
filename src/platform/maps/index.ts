import { chooseMap } from './choose-map';

export type MapPoint = { latitude: number; longitude: number; title?: string };

/** Lets the patient pick a map app for the point. */
export const openMapChooser = (point: MapPoint): Promise<void> => chooseMap(point);
