import { View } from 'react-native';
import { height, width } from '@/foundation/sizing';
import { namedGap } from './named-gap';

interface GapHProps {
  /** Design points. */
  h: number;
  /** Keeps the gap in proportion to widths. */
  responsiveToWidth?: boolean;
}

/** A vertical gap of any size. */
export function GapH({ h, responsiveToWidth = false }: GapHProps) {
  return <View style={{ height: responsiveToWidth ? width(h) : height(h), width: 1 }} />;
}

export const GapH2 = namedGap('gapH2');
export const GapH4 = namedGap('gapH4');
export const GapH8 = namedGap('gapH8');
export const GapH12 = namedGap('gapH12');
export const GapH16 = namedGap('gapH16');
export const GapH20 = namedGap('gapH20');
export const GapH24 = namedGap('gapH24');
export const GapH32 = namedGap('gapH32');
export const GapH48 = namedGap('gapH48');
export const GapH64 = namedGap('gapH64');

export const GapHPerResponsiveWidth2 = namedGap('gapHPerResponsiveWidth2');
export const GapHPerResponsiveWidth4 = namedGap('gapHPerResponsiveWidth4');
export const GapHPerResponsiveWidth8 = namedGap('gapHPerResponsiveWidth8');
export const GapHPerResponsiveWidth12 = namedGap('gapHPerResponsiveWidth12');
export const GapHPerResponsiveWidth16 = namedGap('gapHPerResponsiveWidth16');
export const GapHPerResponsiveWidth20 = namedGap('gapHPerResponsiveWidth20');
export const GapHPerResponsiveWidth24 = namedGap('gapHPerResponsiveWidth24');
export const GapHPerResponsiveWidth32 = namedGap('gapHPerResponsiveWidth32');
export const GapHPerResponsiveWidth48 = namedGap('gapHPerResponsiveWidth48');
export const GapHPerResponsiveWidth64 = namedGap('gapHPerResponsiveWidth64');
