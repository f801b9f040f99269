/*
 * Holds the table of the shell's sections, from which section-access.ts works out the navigation,
 * the right to open a route, its width and its live domains. Each row is checked against
 * `ShellSection` at compile time, the union of paths is derived from the rows, and the frozen
 * table is what other modules import. The finance keys stand before the table because a row reads
 * them while the module loads. Keys are matched by plain membership, so a row must name every key
 * that opens it. Null opens a section to everybody, whereas an empty list would open it to nobody.
 */
import { frozen } from '../../validation/constants.ts';
import type { CapabilityBlock } from './capability-blocks.ts';
import type { Capability } from './capability-catalogue.ts';

/**
 * `sectionWidth` takes this from the innermost section alone and falls back to "wide", both when
 * that section names no width and when the route lies under no section. So "/stats" is narrow,
 * while "/stats/merovan" is wide because its own row says nothing, and "/messages/7" is full
 * because it lies under "/messages". A nested section that should look like its parent has to
 * repeat the width, as "/academy/manage/settings" would have to if "/academy/manage" were narrow.
 * Writing "wide" in a row, as "/planner" does, gives the same result as leaving it out.
 */
export type ShellSectionWidth = 'narrow' | 'wide' | 'full';

/** A part of the shell's navigation. A nested section inherits nothing from the one it lies under. */
export interface ShellSection<Path extends string = ShellSectionPath> {
  /**
   * Starts with a slash and must not end with one: a route matches when it equals the path or
   * begins with the path and a further slash, so "/crm/" as a path would miss "/crm/market". The
   * longest match wins, and of two equal paths the first. "/crm/market-map/7" lies under both
   * "/crm" and "/crm/market-map", and the second decides, so "crm.view" alone doesn't open it.
   * "/crm/market" fits neither nested path and falls to "/crm". Adding a nested row therefore
   * takes its routes away from the parent, along with the parent's capability, width and live
   * domains.
   */
  readonly path: Path;
  /**
   * No function in section-access.ts reads this: a route finds its section by `path`, access goes
   * by `capability`, and the navigation leaves rows out by `hidden`. Rewording a label therefore
   * changes neither which section a route lies under nor who may open it. Changing a path does
   * both, because routes under the old path then fall to an outer section or, where there is none,
   * become open to everybody. If "/users" were renamed, for example, the route "/users" would
   * match no row and `canAccessSection` would return true for it without asking for
   * "users.manage".
   */
  readonly label: string;
  /** What opens it: one key, any one key of a list, or null when it is open to everybody. */
  readonly capability: Capability | readonly Capability[] | null;
  /** Where the navigation lists it, which need not be the block of its capability. */
  readonly group: CapabilityBlock | 'personal';
  /** A name in the client's icon set. */
  readonly icon: string;
  /** One of the few sections that the mobile layout puts first. */
  readonly mobilePrimary?: boolean;
  /** Absent means "wide". */
  readonly width?: ShellSectionWidth;
  /** Not listed in the navigation, but reached and guarded like any other. */
  readonly hidden?: boolean;
  /** The namespaces of the domain events that are live on its routes. */
  readonly liveDomains?: readonly string[];
}

/** Any one of these opens the finance section. The umbrellas, such as "finance.view", don't. */
export const financeSectionCapabilities: readonly Capability[] = frozen([
  'finance.assets.view',
  'finance.income.view',
  'finance.funds.view',
  'finance.expense.view',
  'finance.bills.view',
  'finance.bills.view_own',
  'finance.invoices.view',
  'finance.invoices.view_own',
  'finance.requests.view_all',
  'finance.requests.view_team',
  'finance.directive.view',
  'finance.overview.view',
  'finance.reports.view',
  'finance.budget.view',
  'finance.breakeven.view',
  'finance.currencies.view',
  'finance.nomenclature.view',
  'finance.payroll.view',
  'finance.payroll.manage',
]);

// biome-ignore format: a table reads best with one row a line
const sections = [
  { path: '/manufacturing', label: 'Production and stock', capability: 'manufacturing.view', group: 'work', icon: 'Boxes', liveDomains: ['manufacturing'] },
  { path: '/tasks', label: 'Tasks', capability: 'tasks.view', group: 'work', icon: 'ListChecks', mobilePrimary: true, liveDomains: ['task'] },
  { path: '/flow', label: 'Flow', capability: 'flow.view', group: 'work', icon: 'SquareKanban', mobilePrimary: true, liveDomains: ['flow'] },
  { path: '/programs', label: 'Programs', capability: 'tasks.view', group: 'work', icon: 'ListTree', liveDomains: ['task', 'council'] },
  { path: '/battleplan', label: 'Battle plan', capability: ['battleplan.view', 'battleplan.view.subordinates'], group: 'work', icon: 'Target', width: 'narrow', liveDomains: ['task'] },
  { path: '/processes', label: 'Processes', capability: 'rf.view', group: 'work', icon: 'Route', liveDomains: ['rf'] },
  { path: '/initiatives', label: 'Initiatives', capability: 'initiatives.submit', group: 'work', icon: 'Lightbulb', liveDomains: ['council', 'initiative'] },
  { path: '/documents', label: 'My documents', capability: ['documents.use', 'documents.view', 'documents.manage'], group: 'work', icon: 'FolderOpen', liveDomains: ['documents'] },

  { path: '/messages', label: 'Messages', capability: 'chat.use', group: 'communications', icon: 'MessageSquare', mobilePrimary: true, width: 'full' },
  { path: '/meetings', label: 'Meetings', capability: 'meetings.use', group: 'communications', icon: 'CalendarClock', liveDomains: ['meeting'] },
  { path: '/recordings', label: 'Recordings', capability: 'recordings.view', group: 'communications', icon: 'Clapperboard', liveDomains: ['meeting'] },
  { path: '/councils', label: 'Councils', capability: 'councils.view', group: 'communications', icon: 'Gavel', liveDomains: ['council'] },
  { path: '/webinars', label: 'Webinars', capability: 'webinars.view', group: 'communications', icon: 'Radio', liveDomains: ['webinar'] },

  { path: '/crm/markets', label: 'Markets and partnerships', capability: ['crm.view', 'crm.manage', 'crm.participate'], group: 'marketing', icon: 'Globe', hidden: true, liveDomains: ['crm'] },
  { path: '/crm/market-map', label: 'Market map', capability: 'crm.market_map.view', group: 'marketing', icon: 'LayoutGrid', hidden: true, liveDomains: ['crm'] },
  { path: '/crm', label: 'CRM', capability: ['crm.view', 'crm.manage', 'crm.participate'], group: 'marketing', icon: 'Handshake', liveDomains: ['crm'] },
  { path: '/media', label: 'Media', capability: 'media.view', group: 'marketing', icon: 'Megaphone', liveDomains: ['media', 'publication'] },
  { path: '/ads', label: 'Ads and publications', capability: 'ads.view', group: 'marketing', icon: 'ChartColumn', liveDomains: ['ad'] },
  { path: '/campaigns', label: 'Ad campaigns', capability: 'campaigns.view', group: 'marketing', icon: 'Rocket', width: 'narrow', liveDomains: ['campaign'] },
  { path: '/surveys', label: 'Voice surveys', capability: 'surveys.view', group: 'marketing', icon: 'MessageSquare', liveDomains: ['survey'] },
  { path: '/screenings', label: 'Screenings', capability: 'screenings.view', group: 'marketing', icon: 'Clapperboard', liveDomains: ['screening'] },
  { path: '/products', label: 'Products', capability: 'products.view', group: 'marketing', icon: 'Boxes' },
  { path: '/outreach', label: 'Email outreach', capability: 'outreach.view', group: 'marketing', icon: 'Send', width: 'narrow', liveDomains: ['outreach'] },

  { path: '/finance/advances', label: 'Accountable advances', capability: ['finance.advances.own', 'finance.advances.manage'], group: 'finance', icon: 'Wallet', hidden: true, liveDomains: ['finance'] },
  { path: '/finance/merovan', label: 'Merovan income map', capability: 'finance.merovan.view', group: 'finance', icon: 'Wallet', hidden: true, liveDomains: ['finance'] },
  { path: '/finance', label: 'Finance', capability: financeSectionCapabilities, group: 'finance', icon: 'Wallet', liveDomains: ['finance', 'payroll'] },
  { path: '/acts', label: 'Work acts', capability: 'hr.acts.view', group: 'finance', icon: 'FileCheck2', liveDomains: ['finance'] },

  { path: '/orgstructure', label: 'Org structure', capability: 'orgstructure.view', group: 'company', icon: 'Network' },
  { path: '/stats', label: 'Statistics', capability: null, group: 'company', icon: 'LineChart', mobilePrimary: true, width: 'narrow', liveDomains: ['stat'] },
  { path: '/stats/merovan', label: 'Merovan sales', capability: 'stats.merovan_sales.view', group: 'company', icon: 'LineChart' },
  { path: '/stats/keld', label: 'KELD sales', capability: 'stats.keld_sales.view', group: 'company', icon: 'LineChart' },
  { path: '/stats/fallowreed', label: 'FallowReed sales', capability: 'stats.fallow_reed_sales.view', group: 'company', icon: 'LineChart' },
  { path: '/stats/departments', label: 'Load by department', capability: 'orgstructure.view', group: 'company', icon: 'LineChart' },
  { path: '/stats/distribution', label: 'Distribution sales', capability: ['stats.distribution.view', 'stats.distribution.scoped'], group: 'company', icon: 'LineChart' },
  { path: '/ico', label: 'Info center', capability: null, group: 'company', icon: 'Gauge' },

  { path: '/hr', label: 'HR / Contracts', capability: null, group: 'people', icon: 'ContactRound', liveDomains: ['hr'] },
  { path: '/hats', label: 'Job instructions', capability: 'hats.view', group: 'people', icon: 'IdCard' },
  { path: '/qualifications', label: 'Qualifications', capability: 'qualification.view', group: 'people', icon: 'BadgeCheck', liveDomains: ['qualification'] },

  { path: '/academy', label: 'My academy', capability: null, group: 'knowledge', icon: 'GraduationCap', liveDomains: ['academy'] },
  { path: '/academy/classroom', label: 'Online class', capability: 'academy.classroom.host', group: 'knowledge', icon: 'Radio', liveDomains: ['academy'] },
  { path: '/academy/live', label: 'Class', capability: null, group: 'knowledge', icon: 'Radio', hidden: true, liveDomains: ['academy'] },
  { path: '/academy/instructor', label: 'Instructor cabinet', capability: 'academy.progress.view_all', group: 'knowledge', icon: 'ClipboardCheck', liveDomains: ['academy'] },
  { path: '/academy/manage', label: 'Course management', capability: 'academy.course.manage', group: 'knowledge', icon: 'School', liveDomains: ['academy'] },
  { path: '/academy/manage/settings', label: 'Academy settings', capability: ['academy.course.manage', 'company.manage'], group: 'knowledge', icon: 'Settings', width: 'narrow', hidden: true, liveDomains: ['academy'] },
  { path: '/learn', label: 'Platform tours', capability: 'learn.view', group: 'knowledge', icon: 'Compass' },
  { path: '/help', label: 'Help', capability: 'help.view', group: 'knowledge', icon: 'CircleHelp' },

  { path: '/intake', label: 'Project intake', capability: 'intake.view', group: 'pipeline', icon: 'Inbox', liveDomains: ['lead', 'project', 'comms'] },
  { path: '/dd', label: 'Due diligence', capability: 'dd.view', group: 'pipeline', icon: 'SearchCheck', liveDomains: ['dd', 'project'] },
  { path: '/legal', label: 'Legal', capability: 'legal.view', group: 'pipeline', icon: 'Scale', liveDomains: ['legal'] },
  { path: '/packaging', label: 'Packaging', capability: 'packaging.view', group: 'pipeline', icon: 'Package', liveDomains: ['project'] },
  { path: '/translation', label: 'Translations', capability: 'translation.view', group: 'pipeline', icon: 'Languages', width: 'narrow', hidden: true },
  { path: '/design', label: 'Design', capability: 'design.view', group: 'pipeline', icon: 'Palette', hidden: true, liveDomains: ['media'] },
  { path: '/utm', label: 'UTM links', capability: 'utm.view', group: 'pipeline', icon: 'Link2', hidden: true },

  { path: '/users', label: 'Users', capability: 'users.manage', group: 'admin', icon: 'Users' },
  { path: '/roles', label: 'Roles & rights', capability: 'roles.manage', group: 'admin', icon: 'ShieldCheck', width: 'narrow' },
  { path: '/ops', label: 'Observability', capability: 'ops.view', group: 'admin', icon: 'Activity', width: 'narrow', liveDomains: ['ops', 'backup'] },
  { path: '/references', label: 'Reference dictionaries', capability: 'references.manage', group: 'admin', icon: 'BookText', width: 'narrow' },
  { path: '/apps', label: 'Applications', capability: null, group: 'admin', icon: 'Smartphone' },
  { path: '/integrations', label: 'Integrations', capability: ['comms.send', 'integrations.manage'], group: 'admin', icon: 'Plug' },
  { path: '/feedback', label: 'Feedback', capability: ['feedback.view', 'feedback.manage'], group: 'admin', icon: 'MessageSquareWarning', liveDomains: ['feedback'] },
  { path: '/settings', label: 'Company settings', capability: 'company.manage', group: 'admin', icon: 'Settings', width: 'narrow' },
  { path: '/settings/privacy', label: 'Privacy and retention', capability: ['privacy.retention.manage', 'privacy.erasure.manage'], group: 'admin', icon: 'ShieldCheck', width: 'narrow' },
  { path: '/settings/components', label: 'UI components', capability: 'company.manage', group: 'admin', icon: 'LayoutGrid', width: 'wide', hidden: true },

  { path: '/planner', label: 'My week', capability: null, group: 'personal', icon: 'CalendarRange', width: 'wide' },
  { path: '/me', label: 'My settings', capability: null, group: 'personal', icon: 'UserCog', width: 'narrow', hidden: true, liveDomains: ['task', 'hr'] },
] as const satisfies readonly ShellSection<`/${string}`>[];

/**
 * The union of the literal paths in the table, so a new row extends it, and removing a row makes
 * code that still names its path fail the type check. `satisfies` checks the rows without widening
 * them; a type annotation on `sections` would reduce every path to the general form of a slash and
 * any text. The table is checked with that general form because the default parameter of
 * `ShellSection` is this very union, which can't be known before the rows are. The order of the
 * rows matters to the navigation, which filters without sorting, but not to route matching:
 * "/crm/markets" stands before "/crm", "/stats/merovan" after "/stats".
 */
export type ShellSectionPath = (typeof sections)[number]['path'];

/** In display order. */
export const shellSections: readonly ShellSection[] = frozen(sections);
