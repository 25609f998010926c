import { createContext, type ReactNode, use } from 'react';
import { WindowContext } from '@/ui-kit/sheets/window-context';

/** A sheet that the page opens is a window of its own, where lists scroll by themselves again. */
const useWindow = () => use(WindowContext) ?? 'screen';

const PageListContext = createContext<ReturnType<typeof useWindow> | undefined>(undefined);

/** Goes around what stands in a list that scrolls a whole page. */
export const InPageList = ({ children }: { children: ReactNode }) => (
  <PageListContext value={useWindow()}>{children}</PageListContext>
);

export const useIsInPageList = () => use(PageListContext) === useWindow();
