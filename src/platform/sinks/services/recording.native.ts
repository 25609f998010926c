import * as library from '@fullstory/react-native';
import { type SinkImplementation } from '../registry';
import { type EventProperties } from '../types';

type Page = { start(): void; end(): void };

/** The library's types describe its browser version, which has no pages. */
const { default: recorder, FSPage } = library as unknown as {
  default: {
    restart(): void;
    shutdown(): void;
    identify(id: string, properties?: object): void;
    event(name: string, properties: object): void;
    getCurrentSessionURL(): Promise<string | null | undefined>;
  };
  FSPage: new (name: string, properties?: EventProperties) => Page;
};

const pages = new Map<number, Page>();

/** FullStory. */
export const service: SinkImplementation<'sessionRecording'> = {
  restart: () => recorder.restart(),
  shutdown: () => recorder.shutdown(),
  identify: (userId, properties) => recorder.identify(userId, properties),
  event: (name, properties = {}) => recorder.event(name, properties),
  startPage(id, name, properties) {
    const page = new FSPage(name, properties);
    pages.set(id, page);
    page.start();
  },
  endPage(id) {
    pages.get(id)?.end();
    pages.delete(id);
  },
  getCurrentSessionURL: () => recorder.getCurrentSessionURL(),
};
