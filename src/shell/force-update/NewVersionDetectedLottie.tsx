export function NewVersionDetectedLottie(_: { size?: number }) {
  return null;
}
