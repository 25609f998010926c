export * from './height-separator.common';
export * from './width-separator.common';
