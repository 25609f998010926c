export function SettingsComponent(_: { initialUser: { current: string | undefined } }) {
  return null;
}
