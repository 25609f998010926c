import { type CalendarEntry } from './types';

const escaped = (text: string) => text.replace(/[\\;,]/g, '\\$&').replace(/\r?\n/g, '\\n');

const utc = (date: Date) => date.toISOString().replace(/[-:]|\.\d+/g, '');

/** The format allows 75 bytes a line; an Arabic letter has two. */
function folded(line: string) {
  const encoder = new TextEncoder();
  let text = '';
  let length = 0;
  for (const character of line) {
    const size = encoder.encode(character).length;
    if (length + size > 75) {
      text += '\r\n ';
      length = 1;
    }
    text += character;
    length += size;
  }
  return text;
}

/** An entry as calendar apps read it. If it is given again with an alarm, it replaces the first. */
export function calendarFile(
  id: string,
  { title, start, end }: CalendarEntry,
  minutesBefore?: number,
): string {
  const alarm = [
    'BEGIN:VALARM',
    'ACTION:DISPLAY',
    `DESCRIPTION:${escaped(title)}`,
    `TRIGGER:-PT${minutesBefore}M`,
    'END:VALARM',
  ];
  const lines = [
    'BEGIN:VCALENDAR',
    'VERSION:2.0',
    'PRODID:-//Halvio//Halvio//EN',
    'METHOD:PUBLISH',
    'BEGIN:VEVENT',
    `UID:${id}`,
    `SEQUENCE:${minutesBefore === undefined ? 0 : 1}`,
    `DTSTAMP:${utc(new Date())}`,
    `DTSTART:${utc(start)}`,
    `DTEND:${utc(end)}`,
    `SUMMARY:${escaped(title)}`,
    ...(minutesBefore === undefined ? [] : alarm),
    'END:VEVENT',
    'END:VCALENDAR',
  ];
  return lines.map((line) => `${folded(line)}\r\n`).join('');
}
