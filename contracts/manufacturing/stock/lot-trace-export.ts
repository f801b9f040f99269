/*
 * Flattens a lot's trace into rows of one shape, so that lots, shipments and events fit the same
 * columns. The traced lot and its links bring their own item codes, while shipments and events
 * carry only an item_id and are resolved through a map built from those lots first. What the date,
 * counterparty and detail columns mean therefore depends on the row's direction.
 */
import type { ManufacturingLotTrace, ManufacturingTraceLink, ManufacturingTraceLot } from './lot-trace.ts';

/** A line of an exported trace. Its keys stand in the order of the columns. */
export interface ManufacturingLotTraceExportRow {
  direction: 'lot' | 'source' | 'use' | 'shipment' | 'event';
  /**
   * Links count from 1; the lot itself, its shipments and its events have 0.
   */
  depth: number;
  item_code: string;
  lot_code: string;
  date: string | null;
  quantity: number | null;
  /**
   * Supplier names for the lot and its sources, the company for a shipment, the reason code for an
   * event, and null for a use.
   */
  counterparty: string | null;
  detail: string | null;
}

type Row = ManufacturingLotTraceExportRow;

/**
 * An empty array vanishes in flatMap, so null and empty names leave no stray commas; with no name
 * left, the empty join becomes null.
 */
const supplierNames = ({ suppliers }: ManufacturingTraceLot) =>
  suppliers.flatMap(({ supplier_name }) => supplier_name || []).join(', ') || null;

const linkRow = (direction: 'source' | 'use', link: ManufacturingTraceLink): Row => ({
  direction,
  depth: link.depth,
  item_code: link.item_code,
  lot_code: link.code,
  date: link.used_at,
  quantity: link.quantity,
  counterparty: direction === 'source' ? supplierNames(link) : null,
  detail: link.origin,
});

/** A trace as one flat table: the lot, then its sources, uses, shipments and events. */
export function manufacturingLotTraceExportRows(trace: ManufacturingLotTrace): ManufacturingLotTraceExportRow[] {
  const { lot, sources, uses, shipments, events } = trace;
  // Where lots share an item_id the last one sets the code, uses after sources after the lot.
  const itemCodes = new Map([lot, ...sources, ...uses].map(({ item_id, item_code }) => [item_id, item_code]));
  const codesOf = ({ item_id, code }: { item_id: string; code: string }) => ({
    item_code: itemCodes.get(item_id) ?? item_id,
    lot_code: code,
  });
  // The spread of codesOf stands between depth and date on purpose: moving it would shift the
  // columns for a reader that goes by key order.
  return [
    {
      direction: 'lot',
      depth: 0,
      item_code: lot.item_code,
      lot_code: lot.code,
      date: lot.produced_at,
      quantity: lot.on_hand,
      counterparty: supplierNames(lot),
      detail: lot.origin,
    },
    ...sources.map((link) => linkRow('source', link)),
    ...uses.map((link) => linkRow('use', link)),
    ...shipments.map<Row>((shipment) => ({
      direction: 'shipment',
      depth: 0,
      ...codesOf(shipment),
      date: shipment.shipped_at,
      quantity: shipment.quantity,
      counterparty: shipment.company_name,
      detail: shipment.country,
    })),
    ...events.map<Row>((event) => ({
      direction: 'event',
      depth: 0,
      ...codesOf(event),
      date: event.at,
      quantity: event.quantity,
      counterparty: event.reason_code,
      detail: event.decision ? `${event.action}:${event.decision}` : event.action,
    })),
  ];
}
