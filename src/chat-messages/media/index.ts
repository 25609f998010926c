export { FileItem } from './FileItem';
