/*
 * Maps each kind of favourite to a function that turns a stored id into what the app shows, by
 * finding the record and handing it to the view of its own kind.
 */
import { type Data, find, type Text } from '../records';
import { consultantView } from './consultant-view';
import consultantsData from './consultants';
import { eventView } from './event-view';
import eventsData from './events';
import type { FavouriteKind } from './favourites';
import { programView } from './program-view';
import programsData from './programs';
import type { Patient } from './server';

/**
 * Works in two steps: data and reader are given once, then the function it returns is called for
 * each id. The result is unknown because the kinds have different shapes.
 */
type View = (data: Data, reader: { language: keyof Text; visitor?: Patient }) => (id: string) => unknown;

/** Favourites are shown in the same way as in the lists of their kind. */
export const favouriteViews: Record<FavouriteKind, View> = {
  // The view is made outside the inner function, so a list of favourites shares one. The record is
  // looked up inside, at the time its id is shown.
  consultant: (data, reader) => {
    const view = consultantView(data, reader);
    return (id) => view(find(data(consultantsData).consultants, id));
  },
  program: (data, reader) => {
    const view = programView(data, reader);
    return (id) => view(find(data(programsData).programs, id));
  },
  event: (data, reader) => {
    const view = eventView(data, reader);
    return (id) => view(find(data(eventsData).events, id));
  },
};
