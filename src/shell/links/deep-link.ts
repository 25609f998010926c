/** The app's own scheme, or a web address. The system only hands over those of the service's hosts. */
export const deepLink = /^(?:halvioapp:\/\/|https?:\/\/[^/?#]+\/)([^?#]+)\/([^/?#]+)\/?(?:[?#]|$)/i;
