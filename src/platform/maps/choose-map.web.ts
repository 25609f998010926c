import { openLink } from '../links';
import { type MapPoint } from './index';
import { googleMaps } from './map-links';

/** A page can't see which map apps are there; this address opens the app where there is one. */
export async function chooseMap(point: MapPoint) {
  await openLink(googleMaps(point));
}
