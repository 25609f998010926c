import { webengage } from '@/foundation/analytics';
import { type Channel } from './ChannelBoxes';

export function reportChannels(channels: Channel[]) {
  if (!channels.length) return;
  // The service knows the second box by the name of what it once stood for.
  webengage.track('preferred channel', {
    whatsapp: channels.includes('WHATSAPP'),
    email: channels.includes('SMS'),
  });
}
