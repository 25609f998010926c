import { AndroidImportance, setNotificationChannelAsync } from 'expo-notifications';
import { Platform } from 'react-native';

/** The channel that push messages name. */
const MAIN_CHANNEL = 'intercom_actions_channel';

let title = 'Halvio';

export function nameChannels(name: string) {
  title = name;
}

/** The app package holds the sounds in the one format that both systems play. */
export const soundFile = (name: string) => name.replace(/(\.\w+)?$/, '.wav');

/** On Android the sound belongs to the channel, so every channel has a silent twin. */
export async function openChannel(channel = MAIN_CHANNEL, sound?: string): Promise<string> {
  const id = sound ? channel : `${channel}.silent`;
  if (Platform.OS !== 'android') return id;
  await setNotificationChannelAsync(id, {
    name: sound ? title : `${title} · 🔕`,
    importance: AndroidImportance.HIGH,
    sound: sound ? soundFile(sound) : null,
    vibrationPattern: [0, 300],
  });
  return id;
}
