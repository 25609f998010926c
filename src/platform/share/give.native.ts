import { Dimensions, Platform, Share, type ShareContent } from 'react-native';
import { setText } from '../clipboard';
import { isIos } from '../device';
import { asSystemSheet } from '../top-layer/system-sheet';
import { type Shareable, type Shared } from './types';
import { wordsOf } from './words';

/** In points. No other iPhone is as wide upright. */
const UNFOLDED_WIDTH = 600;

const outcome = (shared: boolean, copied = false): Shared => ({ shared, copied, saved: false });

/** An iPhone that is folded open. There React Native's sharing would end the app: it only works on phones and iPads. */
const isUnfolded = () =>
  Platform.OS === 'ios' && !Platform.isPad && Dimensions.get('window').width > UNFOLDED_WIDTH;

async function giveOnIos(content: Shareable) {
  if (isUnfolded()) return giveApart(content);
  const { title, text, link, file } = content;
  // The sheet takes one address. If that is the file's, the link goes into the text.
  const message = (file ? wordsOf(content) : text) || undefined;
  const items = { message, url: file?.uri ?? link } as ShareContent;
  const { action } = await asSystemSheet(() => Share.share(items, { subject: title }));
  return outcome(action !== Share.dismissedAction);
}

/** The words wait in the clipboard, and only the file is handed over. */
async function giveApart(content: Shareable) {
  const { title, file } = content;
  const words = wordsOf(content);
  const copied = words !== '' && (await setText(words));
  if (!file) return outcome(false, copied);
  const { shareAsync } = await import('expo-sharing');
  await asSystemSheet(() => shareAsync(file.uri, { mimeType: file.mimeType, dialogTitle: title }));
  return outcome(true, copied);
}

async function giveOnAndroid(content: Shareable) {
  if (content.file) return giveApart(content);
  const { title } = content;
  await Share.share({ title, message: wordsOf(content) }, { dialogTitle: title });
  return outcome(true);
}

export const give = (content: Shareable): Promise<Shared> =>
  isIos ? giveOnIos(content) : giveOnAndroid(content);
