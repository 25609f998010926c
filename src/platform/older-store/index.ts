export { olderStore } from './older-store';

/** Where earlier versions of the phone app kept their values. Nothing writes there any more. */
export type OlderStore = {
  getAllKeys(): Promise<readonly string[]>;
  get(key: string): Promise<string | null>;
  clear(): Promise<void>;
};
