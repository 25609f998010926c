/** The app's own scheme, or a web address: the system hands over only those of the service's hosts. */
export const deepLink = /^(?:halvioapp:\/\/|https?:\/\/[^/?#]+\/)([^?#]+)\/([^/?#]+)\/?(?:[?#]|$)/i;
