/** Browsers show a page's notifications whether it is in front or not. */
export function presentNotificationsInForeground() {}
