// The organisation board. Its divisions go by numbers that are texts, such as "6A".
import { frozen } from '../../validation/constants.ts';
import { offUnlessOn } from '../../validation/stored-values.ts';

export const CANON_CHARTS_KEY = 'canon_charts';
export const parseCanonCharts = offUnlessOn;

/** Null for anything but a list of texts. */
const divisionNumbers = (value: unknown) =>
  Array.isArray(value) && value.every((item) => typeof item === 'string')
    ? value.map((item) => item.trim().toUpperCase())
    : null;

export const DEPT_RAISED_KEY = 'dept_raised';
export const DEFAULT_DEPT_RAISED = frozen(['1', '5']);

/** An empty list is a choice: no division is raised. */
export const parseDeptRaised = (value: unknown): string[] =>
  divisionNumbers(value)?.filter((division) => division !== '') ?? [...DEFAULT_DEPT_RAISED];

export const DEPT_FLOW_ORDER_KEY = 'dept_flow_order';
export const DEFAULT_DEPT_FLOW_ORDER = frozen(['7', '1', '2', '3', '4', '5', '6', '6A']);

/** An empty list, or one with a blank in it, is no order and gives the whole default. */
export function parseDeptFlowOrder(value: unknown): string[] {
  const order = divisionNumbers(value) ?? [];
  return order.length > 0 && !order.includes('') ? order : [...DEFAULT_DEPT_FLOW_ORDER];
}
