export function NotificationsReminderModal() {
  return null;
}
