export type Choice = object;

/** One record in single choice, a list of them in multiple choice; nothing, or an empty record, is no selection. */
export type Selection<Item extends Choice> = Partial<Item> | readonly Partial<Item>[] | null | undefined;

const asList = <Item extends Choice>(selection: Selection<Item>): readonly Partial<Item>[] =>
  Array.isArray(selection) ? selection : [];

export function isSelected<Item extends Choice>(
  item: Item,
  selection: Selection<Item>,
  key: keyof Item,
  multipleChoice: boolean,
) {
  if (multipleChoice) return asList(selection).some((entry) => entry[key] === item[key]);
  const chosen = selection as Partial<Item> | null | undefined;
  return Boolean(chosen && Object.keys(chosen).length) && chosen?.[key] === item[key];
}

/** The selection after a tap on the item. A single choice can be changed but not taken back. */
export function toggled<Item extends Choice>(
  item: Item,
  selection: Selection<Item>,
  key: keyof Item,
  multipleChoice: boolean,
): Partial<Item> | Partial<Item>[] {
  if (!multipleChoice) return item;
  const chosen = asList(selection);
  return isSelected(item, selection, key, true)
    ? chosen.filter((entry) => entry[key] !== item[key])
    : [...chosen, item];
}
