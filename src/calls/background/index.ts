/** Takes calls that arrive by push while the app is closed. Calls bring the system's call screen with them. */
export function keepCalling() {}

export function registerCallMessageTask() {}
