import { shareLink } from '@/foundation/share-links';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { ShareAction } from '../intro/ShareAction';
import { type Scale } from '../scales/catalogue';
import { contentsOf } from '../scales/meanings';

interface ShareResultProps {
  scale: Scale;
  /** The name of the result's band. */
  result: string;
}

/** In the header: tells others of a result, with a link to the same measure. */
export function ShareResult({ scale: { kind, slug }, result }: ShareResultProps) {
  const message = [
    localText(contentsOf(kind)?.shared),
    `${result}.`,
    strings.tryAndShare,
    shareLink(`tests/${slug}`),
  ].join(' ');
  return <ShareAction message={message} label={strings.shareResult} />;
}
