import { type MapPoint } from './';

const coordinates = ({ latitude, longitude }: MapPoint) => `${latitude},${longitude}`;

const label = ({ title }: MapPoint) => (title ? encodeURIComponent(title) : '');

/** Works with and without the app, on every device. */
export const googleMaps = (point: MapPoint) =>
  `https://www.google.com/maps/search/?api=1&query=${encodeURIComponent(coordinates(point))}`;

export const appleMaps = (point: MapPoint) =>
  `https://maps.apple.com/?ll=${coordinates(point)}&q=${label(point) || coordinates(point)}`;

export const waze = (point: MapPoint) => `waze://?ll=${coordinates(point)}&navigate=yes`;

/** Android shows its own list of apps for such an address. */
export const anyMap = (point: MapPoint) =>
  `geo:${coordinates(point)}?q=${coordinates(point)}${point.title ? `(${label(point)})` : ''}`;
