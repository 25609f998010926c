/** The depression measure has the same introduction as all others, so this one shows nothing. */
export const ToMyPHQ = () => null;
