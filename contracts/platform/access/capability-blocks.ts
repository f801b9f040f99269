/*
 * Sorts the capability domains under a short list of headings. The array fixes the headings and
 * their order, and the record gives each domain exactly one of them. Because the record is keyed
 * by CapabilityDomainKey, a domain added to the catalogue does not compile here until it has a
 * heading. The catalogue is imported for its type alone, so nothing of it is loaded at run time.
 */
import { frozen } from '../../validation/constants.ts';
import type { CapabilityDomainKey } from './capability-catalogue.ts';

/** The headings that gather the capability domains for display. */
export const capabilityBlockOrder = frozen([
  'work',
  'communications',
  'marketing',
  'finance',
  'company',
  'people',
  'knowledge',
  'pipeline',
  'admin',
]);
/**
 * Follows the array, so a heading is added or renamed there. A heading that no domain uses still
 * compiles, because the record demands every domain, not every heading.
 */
export type CapabilityBlock = (typeof capabilityBlockOrder)[number];

/** The block of each domain, in display order. */
export const capabilityDomainBlocks = frozen<Record<CapabilityDomainKey, CapabilityBlock>>({
  tasks: 'work',
  flow: 'work',
  battleplan: 'work',
  rf: 'work',
  initiatives: 'work',
  documents: 'work',

  meetings: 'communications',
  chat: 'communications',
  recordings: 'communications',
  councils: 'communications',
  messages: 'communications',
  comms: 'communications',
  webinars: 'communications',

  crm: 'marketing',
  media: 'marketing',
  campaigns: 'marketing',
  products: 'marketing',
  outreach: 'marketing',
  utm: 'marketing',
  screenings: 'marketing',
  surveys: 'marketing',
  design: 'marketing',

  finance: 'finance',
  manufacturing: 'finance',

  orgstructure: 'company',
  stats: 'company',

  hr: 'people',
  hats: 'people',
  qualification: 'people',

  academy: 'knowledge',
  learn: 'knowledge',
  help: 'knowledge',

  projects: 'pipeline',
  intake: 'pipeline',
  dd: 'pipeline',
  legal: 'pipeline',
  packaging: 'pipeline',
  translation: 'pipeline',

  access: 'admin',
  ops: 'admin',
  integrations: 'admin',
  settings: 'admin',
  feedback: 'admin',
  releases: 'admin',
});
