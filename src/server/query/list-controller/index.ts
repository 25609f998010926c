export { ListControllerHOC, type ListControllerProps, ListType } from './ListControllerHOC';
