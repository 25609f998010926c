import { type DeviceContact } from './types';

const contact = (recordID: string, displayName: string, ...numbers: string[]): DeviceContact => ({
  recordID,
  displayName,
  phoneNumbers: numbers.map((number) => ({ label: 'mobile', number })),
  thumbnailPath: '',
});

/** Numbers as people write them: with and without calling code, with zeros in front and from other countries. */
export const samples: DeviceContact[] = [
  contact('1', 'نورة القحطاني', '+966 55 123 4567', '055-987-6543'),
  contact('2', 'خالد', '00966 50 765 4321'),
  contact('3', 'Mariam Al Suwaidi', '+971 50 123 4567'),
  contact('4', 'سالم البلوشي', '+968 9123 4567'),
  contact('5', 'Freja Holm', '+45 20 12 34 56'),
  contact('6', 'Wei Ling Tan', '+65 8123 4567'),
  contact('7', 'John Miller', '+1 (212) 555-0142'),
];
