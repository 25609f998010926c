import { type Position } from './types';

/** Fails without the permission, and where the phone's own location is switched off. */
export async function read(): Promise<Position> {
  const { Accuracy, getCurrentPositionAsync } = await import('expo-location');
  const { coords } = await getCurrentPositionAsync({ accuracy: Accuracy.High });
  return coords;
}
