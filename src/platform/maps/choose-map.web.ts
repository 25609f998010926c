import { openLink } from '../links';
import { googleMaps } from './addresses';
import { type MapPoint } from './index';

/** A page can't see which map apps are there; this address opens the app where there is one. */
export async function chooseMap(point: MapPoint) {
  await openLink(googleMaps(point));
}
