import { useAppSelector } from '@/foundation/store';

/** The signed-in patient's id, or nothing. */
export const useUserId = () => useAppSelector((state) => state.auth.user?.user?.id);

/** True while somebody looks around without an account. */
export const useNoLoginUser = () => useAppSelector((state) => state.utils.noLoginUser);
