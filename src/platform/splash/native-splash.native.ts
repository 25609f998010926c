import { hide, preventAutoHideAsync } from 'expo-splash-screen';

preventAutoHideAsync().catch(() => {});

/** The system's picture goes as soon as ours, which looks the same, lies beneath it. */
export const releaseSystemSplash = () => hide();
