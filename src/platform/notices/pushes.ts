import { newUuid } from '../uuid';
import { type RemoteMessage } from './types';

const TOKEN_KEY = 'halvio.push-token';
/** A page opened with this parameter behaves as if the message in it had started the app. */
const LAUNCH_PARAMETER = 'launch';

let address: string | undefined;
let connection: EventSource | undefined;
let token: string | undefined;

function toMessage(text: string | null): RemoteMessage | null {
  try {
    const { data, notification, messageId } = JSON.parse(text ?? '') as Partial<RemoteMessage>;
    return { data: data ?? {}, notification, messageId };
  } catch {
    return null;
  }
}

export function setPushSource(source: string | undefined) {
  address = source;
}

export const hasPushSource = () => Boolean(address);

export function pushToken() {
  if (token) return token;
  try {
    token = localStorage.getItem(TOKEN_KEY) ?? newUuid();
    localStorage.setItem(TOKEN_KEY, token);
  } catch {
    token ??= newUuid();
  }
  return token;
}

/** Starts to listen when the first token is asked for. The browser reconnects by itself. */
export function connect(arrived: (message: RemoteMessage) => void) {
  if (!address || connection || typeof EventSource === 'undefined') return;
  connection = new EventSource(`${address}?token=${encodeURIComponent(pushToken())}`);
  connection.onmessage = ({ data }: MessageEvent<string>) => {
    const message = toMessage(data);
    if (message) arrived(message);
  };
}

export function deleteToken() {
  connection?.close();
  connection = undefined;
  token = undefined;
  try {
    localStorage.removeItem(TOKEN_KEY);
  } catch {
    // Then no token was kept there either.
  }
}

/** Only builds for the local service take a message from the page's address: any link could hold one. */
export function takeLaunchMessage() {
  if (!address) return null;
  const page = new URL(location.href);
  const launch = page.searchParams.get(LAUNCH_PARAMETER);
  if (launch === null) return null;
  page.searchParams.delete(LAUNCH_PARAMETER);
  history.replaceState(history.state, '', page);
  return toMessage(launch);
}
