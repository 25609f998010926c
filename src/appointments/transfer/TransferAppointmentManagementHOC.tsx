export function TransferAppointmentManagementHOC() {
  return null;
}
