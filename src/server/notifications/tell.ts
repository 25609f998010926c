import { showAlert } from '@/platform/alert';
import { getPermission } from '@/platform/notices';
import { NotifService } from './notif-service';

/**
 * For a patient who has left the screen. Where the device shows no notices a window says it: about money and sessions
 * nobody may be left in the dark.
 */
export async function tell(title: string, message: string) {
  const permission = await getPermission().catch(() => undefined);
  if (permission === 'granted') NotifService.showLocalNotification(undefined, title, message);
  else showAlert(title, message);
}
