import * as z from 'zod';
import { zCrmCompanyOption } from '../../crm/companies/company-options.ts';
import { integer, list } from '../../validation/vocabulary.ts';
import { zManufacturingItem } from '../catalogue/items.ts';
import { zManufacturingOrder, zManufacturingOrderLine } from '../orders/orders.ts';
import { zProcurementLine, zProcurementOrder } from '../purchasing/orders.ts';

const pageOf = <Row extends z.ZodType>(row: Row) =>
  z.object({ page: integer(1), total: integer(0), rows: list(row, 0, 25) });

/** One page of what a company has ordered. */
export const zManufacturingCompanyOrders = pageOf(zManufacturingOrder.extend({ lines: list(zManufacturingOrderLine) }));
export type ManufacturingCompanyOrders = z.infer<typeof zManufacturingCompanyOrders>;

/** One page of what was bought from a company. */
export const zManufacturingCompanyPurchases = pageOf(zProcurementOrder.extend({ lines: list(zProcurementLine) }));
export type ManufacturingCompanyPurchases = z.infer<typeof zManufacturingCompanyPurchases>;

/** What manufacturing shows about one company of the CRM. */
export const zManufacturingCompanyContext = z.object({
  company: zCrmCompanyOption,
  orders: zManufacturingCompanyOrders.nullable(),
  purchases: zManufacturingCompanyPurchases.nullable(),
  items: list(zManufacturingItem),
});
export type ManufacturingCompanyContext = z.infer<typeof zManufacturingCompanyContext>;
