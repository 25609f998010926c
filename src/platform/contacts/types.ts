export type DeviceContact = {
  recordID: string;
  /** Empty when the device knows no name. */
  displayName: string;
  /** Each number once, written as the device has it: with spaces, calling code or zeros in front. */
  phoneNumbers: { label: string; number: string }[];
  /** Empty without a picture. */
  thumbnailPath: string;
};
