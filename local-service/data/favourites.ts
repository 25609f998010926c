/*
 * Holds one shared list of the items that patients have marked, and tells whether a given visitor
 * has marked a given item.
 */
import { defineData } from '../records';
import type { Patient } from './server';

export type FavouriteKind = 'consultant' | 'program' | 'event';

/** What patients have marked, newest first. */
const favourites = defineData(() => ({
  marked: [] as { patientId: string; itemType: FavouriteKind; itemId: string }[],
}));

export default favourites;

/**
 * Without a visitor the id compared is undefined, which equals no stored patient id, so nothing
 * counts as marked.
 */
export const isMarked = (
  { marked }: ReturnType<typeof favourites>,
  visitor: Patient | undefined,
  itemType: FavouriteKind,
  itemId: string,
) =>
  marked.some((one) => one.patientId === visitor?.id && one.itemType === itemType && one.itemId === itemId);
