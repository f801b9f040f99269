/*
 * Builds addresses for use outside the app. The webcal form is made from the calendar feed's
 * address, and the Google link wraps the webcal form.
 */
import { resolveBaseUrl } from './base-url';
import { encodeUriPart } from './uri';

export const resolveHttpsCalendarUrl = (slug: string, calendarToken = ''): string =>
  `${resolveBaseUrl()}/api/v1/series/${encodeUriPart(slug)}/calendar.ics?ct=${encodeUriPart(calendarToken)}`;

export const resolveWebcalUrl = (slug: string, calendarToken = ''): string =>
  `webcal://${resolveHttpsCalendarUrl(slug, calendarToken).replace(/^https?:\/\//i, '')}`;

/**
 * Encoding the whole address keeps its inner "?ct=" inside cid, as "%3Fct%3D".
 */
export const resolveGoogleCalendarUrl = (slug: string, calendarToken = ''): string =>
  `https://calendar.google.com/calendar/r?cid=${encodeUriPart(resolveWebcalUrl(slug, calendarToken))}`;

export const resolveReferralShareUrl = (slug: string, referralCode?: string): string =>
  `${resolveBaseUrl()}/p/${encodeUriPart(slug)}${referralCode ? `?ref=${encodeUriPart(referralCode)}` : ''}`;
