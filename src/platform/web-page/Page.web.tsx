import { useEffect, useEffectEvent, useRef } from 'react';
import { isHeard } from './address';
import { type WebPageProps } from './types';

/**
 * A frame reports "loaded" for the browser's own error page too, and can't be looked into. So this asks the
 * server for its start page, and not for the address itself, which may work only once.
 */
const isReachable = (url: string) =>
  fetch(new URL(url).origin, { method: 'HEAD', mode: 'no-cors', credentials: 'omit' }).then(
    () => true,
    () => false,
  );

/** Milliseconds. A later answer must not take the page away, since the patient may be paying on it. */
const LATEST = 1000;
const silence = () => new Promise<true>((passed) => setTimeout(passed, LATEST, true));

export function Page({ url, homeUrl, title, onMessage, onLoad, onFail }: Omit<WebPageProps, 'style'>) {
  const frame = useRef<HTMLIFrameElement>(null);

  const hear = useEffectEvent(({ source, origin, data }: MessageEvent<unknown>) => {
    if (source !== frame.current?.contentWindow || !isHeard(origin, { url, homeUrl })) return;
    if (typeof data === 'string') onMessage?.(data);
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => hear(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  // Asked at the same time as the page, so that the answer is there when the browser gives up.
  const asked = useRef<Promise<boolean>>(undefined);
  useEffect(() => {
    asked.current = isReachable(url);
  }, [url]);
  const finish = async () => {
    const isLoaded = await Promise.race([asked.current ?? isReachable(url), silence()]);
    asked.current = undefined;
    if (!frame.current) return;
    if (isLoaded) onLoad?.();
    else onFail?.();
  };

  return (
    <iframe
      ref={frame}
      src={url}
      title={title}
      // The missing right is the one to lead the whole window elsewhere, which would end the app.
      sandbox="allow-forms allow-modals allow-popups allow-popups-to-escape-sandbox allow-same-origin allow-scripts"
      allow="payment"
      onLoad={() => void finish()}
      style={{ flex: 1, width: '100%', border: 0 }}
    />
  );
}
