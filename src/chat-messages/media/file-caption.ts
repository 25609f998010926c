import { strings } from '@/foundation/strings';

const KILO = 1024;

/** Pages and size of a document, as far as they are known. */
export function fileCaption({ pages = 0, size = 0 }: { pages?: number; size?: number }): string {
  const megabytes = Math.round(size / KILO / KILO);
  const parts = [
    pages > 0 ? `${pages} ${strings.pagesWord}` : '',
    !size
      ? ''
      : megabytes
        ? `${megabytes} ${strings.megabyte}`
        : `${Math.round(size / KILO)} ${strings.kilobyte}`,
  ];
  return parts.filter(Boolean).join(' - ');
}
