// The build configuration reads the same file. Its names are reserved ones that nobody can register: the product's
// own hosts take their place there.
import hosts from './product-hosts.json';

/** Stands in every meeting link, and is the service's address unless the build configuration names another. */
export const shortLinkHost = hosts.shortLinkHost;

export const webHost = hosts.webHost;
