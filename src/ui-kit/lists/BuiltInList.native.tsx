export { FlatLists as BuiltInList } from './FlatLists';
