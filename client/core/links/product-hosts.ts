// Reserved names that nobody can register, until the product's own hosts are set in the build configuration.

/** Stands in every meeting link, and is the service's address unless the build configuration names another. */
export const shortLinkHost = 'tallora.example';

export const webHost = 'app.tallora.example';
