/** A phone runs the app once, so nobody else changes what is saved. */
export function watchOtherPages(_onSaved: () => void): void {}
