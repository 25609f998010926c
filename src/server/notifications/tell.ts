import { showAlert } from '@/platform/alert';
import { getPermission } from '@/platform/notices';
import { NotifService } from './notif-service';

/**
 * For a patient who has left the screen. Where the device shows no notices, a window tells it: the patient has to hear
 * what became of money and sessions.
 */
export async function tell(title: string, message: string) {
  const permission = await getPermission().catch(() => undefined);
  if (permission === 'granted') NotifService.showLocalNotification(undefined, title, message);
  else showAlert(title, message);
}
