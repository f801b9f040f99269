// The fixed codes that are kept beside the stages and areas which each tenant configures.

export const manufacturingLegacyJobStages = ['popping', 'caramelizing', 'mixing', 'filling'] as const;

export const manufacturingLegacyStages = [
  'transfer',
  ...manufacturingLegacyJobStages,
  'packing',
  'palletizing',
  'receiving',
] as const;

export const manufacturingLegacyAreas = ['preparation', 'filling', 'packing', 'warehouse'] as const;
