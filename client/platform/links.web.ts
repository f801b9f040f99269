export const openLink = (url: string): void => void window.open(url, '_blank', 'noopener');

/** A browser doesn't tell whether an app takes a link, so none is tried: nothing at all might happen. */
export const openInApp = async (_url: string): Promise<boolean> => false;
