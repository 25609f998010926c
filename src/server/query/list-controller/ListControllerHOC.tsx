import { useCustomInfiniteQuery } from '../paged/use-custom-infinite-query';
import { useCustomQueryV2 } from '../use-custom-query-v2';
import { ControlledList, type ControlledListProps } from './ControlledList';

export const ListType = {
  /** The whole list comes in one reply. */
  FiniteList: 'finite',
  /** The list comes in pages. */
  InfiniteList: 'infinite',
} as const;

export type ListControllerProps<Item> = Omit<ControlledListProps<Item>, 'source'> & {
  listType?: (typeof ListType)[keyof typeof ListType];
  url: string;
  queryKey?: readonly unknown[];
  enabled?: boolean;
  limit?: number;
};

function FiniteList<Item>({ url, queryKey, enabled, limit: _limit, ...list }: ListControllerProps<Item>) {
  const source = useCustomQueryV2<Item[]>({ url, queryKey, enabled });
  return <ControlledList {...list} source={source} />;
}

function InfiniteList<Item>({ url, queryKey, enabled, limit, ...list }: ListControllerProps<Item>) {
  const source = useCustomInfiniteQuery<Item>({ url, queryKey, enabled, limit });
  return <ControlledList {...list} source={source} />;
}

/** A list that loads itself from a path, loads further pages at its end and starts over when it is pulled. */
export function ListControllerHOC<Item>({
  listType = ListType.FiniteList,
  enabled = true,
  ...list
}: ListControllerProps<Item>) {
  const List = listType === ListType.InfiniteList ? InfiniteList<Item> : FiniteList<Item>;
  return <List {...list} enabled={enabled} />;
}
