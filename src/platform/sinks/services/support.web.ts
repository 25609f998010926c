import Messenger, { boot, show, showSpace, shutdown, trackEvent } from '@intercom/messenger-js-sdk';
import { buildSetting } from '../../build-setting';
import { type SinkImplementation } from '../registry';

/** The id that the library gives the script it adds. */
const SCRIPT = '_intercom_npm_loader';
const LONGEST_WAIT = 15_000;

let isThere = false;
let isOpen = false;
let loading: Promise<void> | undefined;

/** Without `language_override` the messenger takes the browser's language. */
const visitor = () => ({
  app_id: buildSetting('SUPPORT_APP_ID'),
  hide_default_launcher: true,
  language_override: document.documentElement.lang,
});

/** Removes all of it, or the library would take the failed script for a working one. */
function forgetScript() {
  document.getElementById(SCRIPT)?.remove();
  delete window.Intercom;
}

function fetchMessenger() {
  return new Promise<void>((resolve, reject) => {
    const fail = () => reject(new Error('The messenger could not be loaded.'));
    const timer = setTimeout(fail, LONGEST_WAIT);
    Messenger(visitor());
    const script = document.getElementById(SCRIPT);
    script?.addEventListener('error', fail);
    script?.addEventListener('load', () => {
      clearTimeout(timer);
      isThere = true;
      isOpen = true;
      resolve();
    });
  });
}

/**
 * The messenger is a foreign script, which could read what the page knows, so it only loads when somebody
 * asks for help. It isn't told who they are: anyone could give a patient's id and read their conversation.
 */
async function prepare() {
  if (!isThere) {
    loading ??= fetchMessenger()
      .catch((error: unknown) => {
        forgetScript();
        throw error;
      })
      .finally(() => (loading = undefined));
    await loading;
  }
  if (!isOpen) boot(visitor());
  isOpen = true;
}

/** The messenger keeps a visitor's conversation in cookies, for the page's own address or one above it. */
function forgetConversation() {
  const parts = location.hostname.split('.');
  const domains = ['', ...parts.map((_, index) => `; domain=${parts.slice(index).join('.')}`)];
  for (const cookie of document.cookie.split('; ')) {
    const name = cookie.split('=')[0]!;
    if (!name.startsWith('intercom-')) continue;
    for (const domain of domains) document.cookie = `${name}=; path=/; max-age=0${domain}`;
  }
}

/** Intercom. */
export const service: SinkImplementation<'supportMessaging'> = {
  loginUnidentifiedUser: prepare,
  prepare,
  present: () => show(),
  presentSpace: (space) => showSpace(space),
  logEvent: (name, metadata) => isOpen && trackEvent(name, metadata),
  logout() {
    if (isOpen) shutdown();
    isOpen = false;
    forgetConversation();
  },
};
