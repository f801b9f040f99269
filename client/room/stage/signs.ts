/** The colours of the room's signs, which mean the same wherever they stand. */
export const signs = {
  hand: '#FBBF24',
  handFill: '#B45309',
  muted: '#F87171',
  lockedFill: '#991B1B',
} as const;
