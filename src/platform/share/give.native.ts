import { Share, type ShareContent } from 'react-native';
import { setText } from '../clipboard';
import { isIos } from '../device';
import { asSystemSheet } from '../top-layer/system-sheet';
import { type Shareable, type Shared } from './types';
import { wordsOf } from './words';

const outcome = (shared: boolean, copied = false): Shared => ({ shared, copied, saved: false });

async function giveOnIos(content: Shareable) {
  const { title, text, link, file } = content;
  // The sheet takes one address. If that is the file's, the link goes into the text.
  const message = (file ? wordsOf(content) : text) || undefined;
  const items = { message, url: file?.uri ?? link } as ShareContent;
  const { action } = await asSystemSheet(() => Share.share(items, { subject: title }));
  return outcome(action !== Share.dismissedAction);
}

async function giveOnAndroid(content: Shareable) {
  const { title, file } = content;
  const words = wordsOf(content);
  if (!file) {
    await Share.share({ title, message: words }, { dialogTitle: title });
    return outcome(true);
  }
  const { shareAsync } = await import('expo-sharing');
  const copied = words !== '' && (await setText(words));
  await shareAsync(file.uri, { mimeType: file.mimeType, dialogTitle: title });
  return outcome(true, copied);
}

export const give = (content: Shareable): Promise<Shared> =>
  isIos ? giveOnIos(content) : giveOnAndroid(content);
