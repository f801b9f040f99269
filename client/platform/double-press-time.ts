/** Whoever presses again within this time, by mouse, finger or Enter, mostly means one press. */
export const DOUBLE_PRESS_MS = 400;
