/*
 * Checks who may open a route, how wide it is, which events are live on it and what the navigation
 * lists. The expectations run against the real table in shell-sections.ts, so a change to a row
 * there can fail a test here.
 */
import { expect, test } from 'vitest';
import { allCapabilities } from './capability-catalogue.ts';
import { canAccessSection, liveDomainsForPath, sectionsForCaps, sectionWidth } from './section-access.ts';
import { shellSections } from './shell-sections.ts';

// "/crmx" and "/CRM" are open because they match no section: a prefix counts only up to a slash,
// and case matters.
test.each([
  ['/crm', ['crm.participate'], true],
  ['/crm/', [], false],
  ['/crm/market', ['crm.view'], true],
  // The innermost section decides, whether it stands before or after its parent and although it is hidden.
  ['/crm/market-map/7', ['crm.view'], false],
  ['/academy/manage/settings/mail', ['company.manage'], true],
  ['/academy/manage/courses', ['company.manage'], false],
  ['/finance/advances', ['finance.assets.view'], false],
  ['/finance', ['finance.payroll.manage'], true],
  ['/finance', ['finance.view'], false],
  ['/users', ['*'], false],
  ['/me', [], true],
  ['/crmx', [], true],
  ['/CRM', [], true],
  ['', [], true],
])('may "%s" be opened with %j: %s', (route, held, allowed) => {
  expect(canAccessSection(route, new Set(held))).toBe(allowed);
});

// "/stats/merovan" takes the defaults, not the width and domains of "/stats".
test.each([
  ['/stats', 'narrow', ['stat']],
  ['/stats/merovan', 'wide', []],
  ['/messages/7', 'full', []],
  ['/finance/bills', 'wide', ['finance', 'payroll']],
  ['/', 'wide', []],
])('"%s" is %s and has the live domains %j', (route, width, domains) => {
  expect(sectionWidth(route)).toBe(width);
  expect(liveDomainsForPath(route)).toEqual(domains);
});

// `test.each` spreads a row into arguments, hence the extra brackets around each list. "/me" is
// open to everybody too, but hidden.
test.each([[[]], [['*']]])('the navigation of a holder of %j lists only what is open to everybody', (held) => {
  const paths = sectionsForCaps(new Set(held)).map(({ path }) => path);
  expect(paths).toEqual(['/stats', '/ico', '/hr', '/academy', '/apps', '/planner']);
});

// The comparison covers order as well as content.
test('the navigation of a holder of every capability lists all but the hidden sections', () => {
  expect(sectionsForCaps(new Set(allCapabilities))).toEqual(shellSections.filter(({ hidden }) => !hidden));
});
