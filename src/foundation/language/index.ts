import { useAppSelector } from '@/foundation/store/hooks';
import { type RootState } from '@/foundation/store/root-reducer';
import { type LanguageCode } from '@/foundation/strings';

const isRtl = (state: RootState) => state.rtl.rtl;

/** True in Arabic; with a selector of its own, that selector's result. */
export function useRtl(): boolean;
export function useRtl<Selected>(selector: (state: RootState) => Selected): Selected;
export function useRtl(selector: (state: RootState) => unknown = isRtl) {
  return useAppSelector(selector);
}

export const useLang = (): LanguageCode => (useRtl() ? 'ar' : 'en');
