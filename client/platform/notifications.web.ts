import type { PlannedNotification } from './notifications';
import { watchOtherPages } from './other-pages';

// Browsers can't plan a notification. Every open page waits for those of all, and the first one shows them.

type Planned = { at: number; until?: number; title: string; body: string };

const savedUnder = 'tallora.planned_notifications.v1';
/** Timers stand still while the computer sleeps, so none waits longer than this before it asks the clock again. */
const longestTimer = 60_000;
const timers = new Map<string, ReturnType<typeof setTimeout>>();

function readPlanned(): Record<string, Planned> {
  try {
    const entries = Object.entries<Partial<Planned> | null>(JSON.parse(localStorage.getItem(savedUnder) ?? '{}'));
    return Object.fromEntries(entries.filter((entry): entry is [string, Planned] => Number.isFinite(entry[1]?.at)));
  } catch {
    return {};
  }
}

function changePlanned(id: string, planned?: Planned) {
  const { [id]: _, ...others } = readPlanned();
  localStorage.setItem(savedUnder, JSON.stringify(planned ? { ...others, [id]: planned } : others));
}

function wait(id: string, at: number) {
  const left = at - Date.now();
  if (left > 0) timers.set(id, setTimeout(wait, Math.min(left, longestTimer), id, at));
  else show(id);
}

function show(id: string) {
  navigator.locks.request(id, { ifAvailable: true }, async (lock) => {
    const planned = readPlanned()[id];
    // Another page shows it, or it was cancelled there.
    if (!lock || !planned) return;
    changePlanned(id);
    // What an earlier release has saved names no end.
    const { at, until = at + longestTimer, title, body } = planned;
    if (Date.now() < until) new Notification(title, { body, tag: id }).onclick = () => window.focus();
    // It takes a moment until the other pages read that it is done.
    await new Promise((resolve) => setTimeout(resolve, 1000));
  });
}

function waitForPlanned() {
  for (const [id, { at }] of Object.entries(readPlanned())) {
    if (!timers.has(id)) wait(id, at);
  }
}

/** Browsers show a page's notifications whether it is in front or not; all that is left is to wait for their time. */
export function presentNotificationsInForeground() {
  waitForPlanned();
  watchOtherPages(waitForPlanned);
}

/** Android's browsers take notifications from service workers only, and there is none here. */
function canNotify(): boolean {
  if (!('Notification' in globalThis) || navigator.userAgent.includes('Android')) return false;
  try {
    // Those of tablets call themselves a computer's, but fail at once. Others fail to copy the function, so that nothing is
    // shown; Safari 15 doesn't look at it.
    new Notification('', { data: () => {} }).close();
  } catch (error) {
    return !(error instanceof TypeError);
  }
  return true;
}

export async function allowNotifications(_name: string): Promise<boolean> {
  if (!canNotify()) return false;
  return Notification.permission === 'granted' || (await Notification.requestPermission()) === 'granted';
}

export async function planNotification({ id, date, until, title, body }: PlannedNotification): Promise<void> {
  const at = date.getTime();
  changePlanned(id, { at, until: until.getTime(), title, body });
  wait(id, at);
}

export async function cancelNotification(id: string): Promise<void> {
  clearTimeout(timers.get(id));
  timers.delete(id);
  changePlanned(id);
}
