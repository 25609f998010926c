import { useEffect, useState } from 'react';
import { checkLocationPermission } from '@/foundation/permissions';
import { type Position, readPosition } from '@/platform/location';

/** Milliseconds. */
const LIMIT = 30_000;

/** "error" stands for every place that isn't known, whatever the reason: branches are listed all the same. */
type Coordinates =
  { status: 'loading' | 'error'; latitude: null; longitude: null } | (Position & { status: 'success' });

const nowhere = { latitude: null, longitude: null };

/** Where the patient is, read once. The permission was asked for before. */
export function useCoordinates(): Coordinates {
  const [coordinates, setCoordinates] = useState<Coordinates>({ status: 'loading', ...nowhere });
  useEffect(() => {
    let isLeft = false;
    const read = async () => {
      const position = (await checkLocationPermission()) ? await readPosition(LIMIT) : undefined;
      if (isLeft) return;
      setCoordinates(position ? { status: 'success', ...position } : { status: 'error', ...nowhere });
    };
    void read();
    return () => {
      isLeft = true;
    };
  }, []);
  return coordinates;
}
