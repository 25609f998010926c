import { strings } from '@/foundation/strings';
import { type ColorName } from '@/foundation/theme';
import { type Uplink } from '@/platform/call-engine';

/** What the capsule shows. Two kinds of the same number look alike. */
export type ShownQuality = {
  quality: 0 | 1 | 2 | 3 | 4 | 5 | 'unsupported' | 'unknown' | 'down';
  /** None before anything was measured. */
  variant?: ColorName;
  textVariant?: ColorName;
  iconColor?: ColorName;
  text?: string;
};

export const UNMEASURED: ShownQuality = { quality: 0 };

const red = { variant: 'Red02', textVariant: 'RedBase', iconColor: 'RedBase' } as const;
const orange = { variant: 'Orange02', textVariant: 'OrangeBase', iconColor: 'fontOrange' } as const;
const green = { variant: 'Success01', textVariant: 'GreenBase', iconColor: 'fontGreen' } as const;

export function qualityOf(uplink: Uplink): ShownQuality {
  switch (uplink) {
    case 'unsupported':
      return { ...red, quality: 'unsupported', text: strings.unsupportedNetworkQuality };
    case 'unknown':
      return { ...red, quality: 'unknown', text: strings.unkownNetworkQuality };
    case 'down':
      return { ...red, quality: 'down', text: strings.downNetworkQuality };
    case 'very-bad':
      return { ...red, quality: 1, text: strings.poorConnection };
    case 'bad':
      return { ...red, quality: 2, text: strings.poorConnection };
    case 'poor':
      return { ...orange, quality: 3, text: strings.weakConnection };
    case 'good':
      return { ...green, quality: 4, text: strings.goodConnection };
    case 'excellent':
      return { ...green, quality: 5, text: strings.goodConnection };
    default:
      return { ...red, quality: 0 };
  }
}
