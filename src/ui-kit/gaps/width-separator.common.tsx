/*
 * Offers empty views that keep elements in a row apart. The fixed sizes come ready from the shared
 * style sheet through `namedGap`, while `GapW` computes its width from a property.
 */
import { View } from 'react-native';
import { width } from '@/foundation/sizing';
import { namedGap } from './named-gap';

/** A horizontal gap of any size, in design points. */
export function GapW({ w }: { w: number }) {
  // The style is built on each render, since `w` can be any number.
  return <View style={{ width: width(w), height: 1 }} />;
}

/**
 * The components are made once, when the module loads. Made during a render, each would be a new
 * component type, and React would mount it again every time.
 */
export const GapW2 = namedGap('gapW2');
export const GapW4 = namedGap('gapW4');
export const GapW8 = namedGap('gapW8');
export const GapW12 = namedGap('gapW12');
export const GapW16 = namedGap('gapW16');
export const GapW20 = namedGap('gapW20');
export const GapW24 = namedGap('gapW24');
export const GapW32 = namedGap('gapW32');
export const GapW48 = namedGap('gapW48');
export const GapW64 = namedGap('gapW64');

/**
 * These are widths too, but scaled by the height: number 8 is height(8) wide.
 */
export const GapWPerResponsiveHeight2 = namedGap('gapWPerResponsiveHeight2');
export const GapWPerResponsiveHeight4 = namedGap('gapWPerResponsiveHeight4');
export const GapWPerResponsiveHeight8 = namedGap('gapWPerResponsiveHeight8');
export const GapWPerResponsiveHeight12 = namedGap('gapWPerResponsiveHeight12');
export const GapWPerResponsiveHeight16 = namedGap('gapWPerResponsiveHeight16');
export const GapWPerResponsiveHeight20 = namedGap('gapWPerResponsiveHeight20');
export const GapWPerResponsiveHeight24 = namedGap('gapWPerResponsiveHeight24');
export const GapWPerResponsiveHeight32 = namedGap('gapWPerResponsiveHeight32');
export const GapWPerResponsiveHeight48 = namedGap('gapWPerResponsiveHeight48');
export const GapWPerResponsiveHeight64 = namedGap('gapWPerResponsiveHeight64');
