/**
 * The depression measure has the same introduction as all others, so this one shows nothing.
 * @deprecated Nothing uses it; take `ToMyGAD`.
 */
export const ToMyPHQ = () => null;
