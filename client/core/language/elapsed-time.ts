/** The time since a room began: 05:07, or 1:05:07 from one hour on. */
export function formatElapsedTime(seconds: number): string {
  const whole = Math.max(0, Math.floor(seconds));
  const hours = Math.floor(whole / 3600);
  const [minute, second] = [Math.floor(whole / 60) % 60, whole % 60].map((part) => String(part).padStart(2, '0'));
  return hours > 0 ? `${hours}:${minute}:${second}` : `${minute}:${second}`;
}
