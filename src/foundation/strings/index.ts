import { isValidElement, type ReactElement } from 'react';
import { makeWatched } from '@/platform/watched';
import { stringTables, type StringTable } from './tables';

export type LanguageCode = 'ar' | 'en';
type Value = string | number;
type FormatValue = Value | ReactElement;

let language: LanguageCode = 'ar';

const placeholder = /\{(\w+)\}/g;

function isRecord(value: unknown): value is Record<string, FormatValue> {
  return typeof value === 'object' && value !== null && !isValidElement(value);
}

/**
 * Fills the placeholders in braces, by name from one record or by position from plain values. With an element
 * among the values the result is the row of pieces that a text shows in order.
 */
function formatString(template: string, values: Record<string, Value>): string;
function formatString(template: string, ...values: Value[]): string;
function formatString(
  template: string,
  ...values: (FormatValue | Record<string, FormatValue>)[]
): string | (string | ReactElement)[];
function formatString(template: string, ...values: (FormatValue | Record<string, FormatValue>)[]) {
  const first = values[0];
  const named: Record<string, FormatValue> = isRecord(first) ? first : {};
  const names = [...new Set([...template.matchAll(placeholder)].map((match) => match[1] ?? ''))];
  if (!isRecord(first)) {
    names.forEach((name, position) => {
      const value = values[/^\d+$/.test(name) ? Number(name) : position];
      if (value !== undefined && !isRecord(value)) named[name] = value;
    });
  }
  const pieces: (string | ReactElement)[] = [];
  template.split(placeholder).forEach((piece, index) => {
    const value = index % 2 ? (named[piece] ?? `{${piece}}`) : piece;
    const last = pieces.length - 1;
    if (typeof value === 'object') pieces.push(value);
    else if (typeof pieces[last] === 'string') pieces[last] += String(value);
    else if (value !== '') pieces.push(String(value));
  });
  if (pieces.some((piece) => typeof piece !== 'string')) return pieces;
  return pieces.join('');
}

const operations = {
  /** Takes effect for every later read; screens redraw because the language slice of the store changes. */
  setLanguage(code: LanguageCode) {
    language = code;
    Object.assign(strings, stringTables[code]);
  },
  getLanguage: (): LanguageCode => language,
  formatString,
};

/** Every text of the app in the current language. Read it where the text is drawn, never into a constant. */
export const strings = { ...stringTables.ar, ...operations } as StringTable & typeof operations;

/** Grows when a developer saves texts while the app runs. The screens are then built again, or they would show the old ones. */
export const savedTexts = makeWatched(0);

/** Adds the texts of a part of the app that is loaded later. */
export function addTexts(parts: { en: object; ar: object }[]) {
  if (__DEV__ && parts.some(({ en }) => Object.keys(en)[0]! in stringTables.en)) {
    setTimeout(() => savedTexts.set(savedTexts.get() + 1));
  }
  for (const part of parts) {
    Object.assign(stringTables.en, part.en);
    Object.assign(stringTables.ar, part.ar);
    Object.assign(strings, part[language]);
  }
}
