/** Where a command comes from: the web portal, the desktop app or a shop-floor terminal. */
export const manufacturingChannels = ['portal', 'nimbrel', 'terminal'] as const;
export type ManufacturingChannel = (typeof manufacturingChannels)[number];

/** All that a shop-floor terminal may send. */
export const manufacturingTerminalActions = [
  'timer',
  'finish_stage',
  'produce',
  'transfer',
  'return_material',
  'report_stage_scrap',
  'tap',
  'revert_own_mark',
] as const;
export type ManufacturingTerminalAction = (typeof manufacturingTerminalActions)[number];
