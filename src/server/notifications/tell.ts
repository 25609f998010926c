import { showAlert } from '@/platform/alert';
import { getPermission } from '@/platform/notices';
import { NotifService } from './notif-service';

/**
 * Tells patients who have left the screen what became of their money or session. If the device shows no
 * notices, a window says it.
 */
export async function tell(title: string, message: string) {
  const permission = await getPermission().catch(() => undefined);
  if (permission === 'granted') NotifService.showLocalNotification(undefined, title, message);
  else showAlert(title, message);
}
