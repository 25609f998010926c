/** Browsers and iPhones find a wireless headset by themselves. */
export async function askForHeadset() {}
