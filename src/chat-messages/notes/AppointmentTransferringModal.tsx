interface AppointmentTransferringModalProps {
  instantTransfer: boolean;
}

export function AppointmentTransferringModal(_props: AppointmentTransferringModalProps) {
  return null;
}
