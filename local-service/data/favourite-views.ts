import { type Data, find, type Text } from '../records';
import { consultantView } from './consultant-view';
import consultantsData from './consultants';
import type { FavouriteKind } from './favourites';
import type { Patient } from './server';

type View = (data: Data, reader: { language: keyof Text; visitor?: Patient }) => (id: string) => unknown;

/** How the list of favourites shows each kind: as the lists of that kind do. */
export const favouriteViews: Partial<Record<FavouriteKind, View>> = {
  consultant: (data, reader) => {
    const view = consultantView(data, reader);
    return (id) => view(find(data(consultantsData).consultants, id));
  },
};
