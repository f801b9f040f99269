// These steer the shell and guard no data. They ask for plain membership: unlike in `capabilityGranted`, neither "*"
// nor an implication opens anything. A route is a path without query or fragment, compared exactly.
import { type ShellSection, type ShellSectionWidth, shellSections } from './shell-sections.ts';

/** The innermost section that a route lies under. */
function sectionOf(route: string): ShellSection | undefined {
  let innermost: ShellSection | undefined;
  for (const section of shellSections) {
    const matches = route === section.path || route.startsWith(`${section.path}/`);
    if (matches && section.path.length > (innermost?.path.length ?? 0)) innermost = section;
  }
  return innermost;
}

function sectionCapabilityMet({ capability }: ShellSection, held: ReadonlySet<string>): boolean {
  if (capability === null) return true;
  return typeof capability === 'string' ? held.has(capability) : capability.some((key) => held.has(key));
}

/** The sections that a holder's navigation lists. */
export const sectionsForCaps = (held: ReadonlySet<string>): ShellSection[] =>
  shellSections.filter((section) => !section.hidden && sectionCapabilityMet(section, held));

/** Whether a holder may open a route. One that lies under no section is open to everybody. */
export function canAccessSection(route: string, held: ReadonlySet<string>): boolean {
  const section = sectionOf(route);
  return !section || sectionCapabilityMet(section, held);
}

export const sectionWidth = (route: string): ShellSectionWidth => sectionOf(route)?.width ?? 'wide';

/** The namespaces of the domain events that are live on a route. */
export const liveDomainsForPath = (route: string): readonly string[] => sectionOf(route)?.liveDomains ?? [];
