import { notePatient, patientId } from '@/foundation/here';
import { storage } from '@/foundation/storage';
import { type LanguageCode, strings } from '@/foundation/strings';
import { getUniqueId } from '@/platform/device';
import {
  cancelAll,
  getLaunchMessage,
  getPermission,
  onMessageOpened,
  onTokenRefresh,
  type RemoteMessage,
  removeDelivered,
  requestPermission,
  systemToken,
} from '@/platform/notices';
import { supportMessaging } from '@/platform/sinks';
import { http } from '@/server/client';
import { forgetPushToken, takePushToken } from './push-token';

/** The push token that the server knows this device by. */
const KEY = 'fcmToken';

let stopRefresh: (() => void) | undefined;
let stopOpened: (() => void) | undefined;

/** Each change of the patient's record starts the pushes again. Who has said no isn't asked every time. */
let asked: Promise<unknown> | undefined;

async function askForNotices() {
  if ((await getPermission()) !== 'granted') await requestPermission();
}

/** The support service needs it too, since its answers come as pushes to the phone's own address. */
function tellOfToken(token: string) {
  const own = systemToken();
  if (own && patientId()) supportMessaging.sendToken(own);
  return FCMService.setUserFcmToken(token);
}

/** Push messages for the signed-in patient. */
export class FCMService {
  /**
   * Tells the server where to send pushes, and in which language. True once the server knows, which a change
   * of language waits for.
   */
  static async setUserFcmToken(deviceToken: string, language?: LanguageCode): Promise<boolean | undefined> {
    const id = patientId();
    const isSamePatient = notePatient();
    if (!id) return undefined;
    try {
      const deviceId = await getUniqueId();
      const body = {
        id,
        deviceToken,
        deviceId,
        agent: 'mobile',
        language: language ?? strings.getLanguage(),
      };
      await http.put('/api/patients/push-tokens', body, { timeout: 5000 });
      if (!isSamePatient()) return false;
      storage.set(KEY, deviceToken);
      return true;
    } catch {
      return false;
    }
  }

  /**
   * Starts push messaging and then calls `setUp`. Fails when the device gets no push token. True once the server knows
   * the token.
   */
  static async init(setUp: () => void): Promise<boolean> {
    storage.delete(KEY);
    await (asked ??= askForNotices().catch(() => {}));
    const isKnown = await tellOfToken(await takePushToken());
    setUp();
    stopRefresh?.();
    stopRefresh = onTokenRefresh((token) => void tellOfToken(token));
    return isKnown === true;
  }

  /** `onOpen` gets every push that the patient opens from now on, including the one that started the app. */
  static subscribe(_onFirst: unknown, onOpen: (message: RemoteMessage) => void): void {
    stopOpened?.();
    stopOpened = onMessageOpened(onOpen);
    getLaunchMessage()
      .then((message) => message && onOpen(message))
      .catch(() => {});
  }

  /** For a sign-out: removes all notices, shown or planned, and ends the pushes without waiting for that. */
  static async unSubscibe(): Promise<void> {
    void forgetPushToken();
    await Promise.all([removeDelivered(), cancelAll()]);
  }
}
