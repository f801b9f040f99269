export {
  type AccountingCatalogSnapshot,
  type AccountingItemAlias,
  type AccountingSnapshotRecord,
  zAccountingCatalogSnapshot,
  zAccountingItemAlias,
  zAccountingSnapshotRecord,
} from './accounting/catalogue-snapshot.ts';
export * from './accounting/closing-date.ts';
export * from './accounting/decisions.ts';
export {
  type AccountingDiscoveryProfile,
  type AccountingSourceName,
  zAccountingDiscoveryProfile,
  zAccountingSourceName,
} from './accounting/discovery.ts';
export * from './accounting/document-roles.ts';
export * from './accounting/documents.ts';
export { accountingDocumentSystems } from './accounting/fields.ts';
export * from './accounting/links.ts';
export * from './accounting/mappings.ts';
export * from './accounting/matching.ts';
export * from './accounting/matching-reports.ts';
export * from './accounting/material-allocation.ts';
export * from './accounting/observations.ts';
export * from './accounting/planning-stock.ts';
export * from './accounting/profile.ts';
export * from './accounting/read-cursor.ts';
export * from './accounting/runs.ts';
export * from './accounting/series.ts';
export * from './accounting/shadow-comparison.ts';
export * from './accounting/stock-view.ts';
export * from './accounting/write-back.ts';
export * from './accounting/write-policy.ts';
export * from './accounting/write-queue.ts';
export * from './analytics/catalogue.ts';
export * from './analytics/catalogue-records.ts';
export * from './analytics/explore.ts';
export {
  manufacturingAnalyticsLabelKey,
  manufacturingAnalyticsMeasure,
  manufacturingAnalyticsMeasureCapabilities,
  manufacturingAnalyticsMeasuresFor,
} from './analytics/measures.ts';
export {
  type ManufacturingAnalyticsReadyView,
  manufacturingAnalyticsReadyView,
  manufacturingAnalyticsReadyViews,
  manufacturingAnalyticsReadyViewsFor,
  manufacturingAnalyticsViewChanged,
} from './analytics/ready-views.ts';
export * from './analytics/report-rows.ts';
export * from './analytics/series.ts';
export * from './analytics/snapshots.ts';
export * from './analytics/view.ts';
export * from './analytics/view-query.ts';
export * from './calendar/capacity.ts';
export * from './calendar/days.ts';
export { manufacturingPeriodDays, manufacturingPlanHorizon, shiftManufacturingPeriod } from './calendar/months.ts';
export {
  type ManufacturingWindow,
  manufacturingMonthWeeks,
  manufacturingMonthWindow,
  manufacturingWeekWindow,
} from './calendar/windows.ts';
export { manufacturingCanReadDemand } from './capabilities.ts';
export * from './catalogue/items.ts';
export * from './catalogue/recipes.ts';
export {
  type AccountingMappingCategory,
  type ManufacturingAnalyticsCategory,
  type ManufacturingAnalyticsKind,
  zAccountingMappingCategory,
  zManufacturingAnalyticsCategory,
} from './classification/categories.ts';
export * from './classification/classify.ts';
export * from './classification/monthly-analytics.ts';
export * from './classification/preview.ts';
export * from './classification/records.ts';
export * from './commands/channels.ts';
export { type ManufacturingCommand, zManufacturingCommand } from './commands/envelope.ts';
export * from './commands/operations.ts';
export {
  type ManufacturingCommandAction,
  type ManufacturingCommandPayload,
  manufacturingCommandAllowed,
  manufacturingCommands,
} from './commands/registry.ts';
export * from './commands/rejections.ts';
export type { ManufacturingOrderTarget } from './customer-or-market.ts';
export * from './distribution/access.ts';
export * from './distribution/dataset.ts';
export * from './distribution/product-links.ts';
export * from './distribution/settings.ts';
export * from './floor/commands.ts';
export * from './floor/deviations.ts';
export * from './floor/job-time.ts';
export * from './floor/jobs.ts';
export * from './floor/legacy-stages.ts';
export * from './floor/marks.ts';
export * from './floor/policy.ts';
export {
  type ManufacturingExpandedShiftDay,
  type ManufacturingShiftCalendar,
  type ManufacturingShiftDay,
  type ManufacturingShiftWeekday,
  manufacturingCalendarDay,
  manufacturingShiftDays,
  manufacturingShiftsBetween,
  zManufacturingShiftCalendar,
  zManufacturingShiftDay,
  zManufacturingShiftWeekday,
} from './floor/shift-calendar.ts';
export * from './floor/snapshot.ts';
export {
  type ManufacturingStageOutputProgress,
  type ManufacturingStageWorkState,
  zManufacturingStageOutputProgress,
  zManufacturingStageWorkState,
} from './floor/stage-output.ts';
export * from './floor/stages.ts';
export * from './floor/timers.ts';
export * from './orders/commands.ts';
export * from './orders/demand-list.ts';
export * from './orders/order-number.ts';
export {
  type ManufacturingOrder,
  type ManufacturingOrderKind,
  type ManufacturingOrderLine,
  type ManufacturingOrderStatus,
  manufacturingOrderKinds,
  manufacturingOrderStatuses,
  zManufacturingOrder,
  zManufacturingOrderLine,
} from './orders/orders.ts';
export * from './orders/promises.ts';
export * from './orders/tail-policy.ts';
export * from './overview/attention.ts';
export {
  type ManufacturingQueueBadge,
  type ManufacturingQueueCount,
  type ManufacturingQueueCounts,
  type ManufacturingRoleStripAnswer,
  type ManufacturingRoleStripEntry,
  type ManufacturingTodayQueues,
  type ManufacturingVisibleQueue,
  manufacturingQueueBadge,
  manufacturingRoleStrip,
  manufacturingTodayQueues,
  manufacturingVisibleQueues,
  zManufacturingQueueCount,
  zManufacturingQueueCounts,
  zManufacturingRoleStripAnswer,
} from './overview/queue-counts.ts';
export * from './overview/queues.ts';
export { readyViewHref } from './overview/signal-routes.ts';
export * from './overview/signals.ts';
export * from './planning/job-split.ts';
export * from './planning/plan-hints.ts';
export * from './planning/policy.ts';
export * from './planning/sales-plans.ts';
export * from './planning/stock-readings.ts';
export { manufacturingPurchasingCommandPayloads } from './purchasing/commands.ts';
export * from './purchasing/history.ts';
export * from './purchasing/orders.ts';
export * from './purchasing/policy.ts';
export * from './purchasing/receiving.ts';
export * from './purchasing/suggestions.ts';
export {
  type AccountingSupplierTerms,
  type ManufacturingLastPurchaseSupplier,
  type ManufacturingSupplierTermSource,
  type ManufacturingSupplierTerms,
  manufacturingSupplierTermSources,
  zAccountingSupplierTerms,
  zManufacturingLastPurchaseSupplier,
  zManufacturingSupplierTerms,
} from './purchasing/supplier-terms.ts';
export * from './purchasing/usage.ts';
export * from './quantity-text.ts';
export * from './setup/access-wizard.ts';
export * from './setup/checklist.ts';
export * from './setup/role-templates.ts';
export * from './shipping/commands.ts';
export * from './shipping/company-context.ts';
export {
  MANUFACTURING_PROMO_MAX_DAYS,
  type ManufacturingPromoLeadTime,
  type ManufacturingPromoOrder,
  type ManufacturingPromoWindowIssue,
  manufacturingPromoShipBy,
  manufacturingPromoWindowIssue,
  zManufacturingPromoLeadTime,
  zManufacturingPromoOrder,
} from './shipping/promotions.ts';
export {
  type ManufacturingShipment,
  type ManufacturingShipmentOrder,
  type ManufacturingShipmentWeekRow,
  type ManufacturingTransportKind,
  manufacturingShipmentFill,
  zManufacturingShipment,
  zManufacturingShipmentOrder,
  zManufacturingShipmentWeekRow,
  zManufacturingTransportKind,
} from './shipping/shipments.ts';
export * from './stock/counts.ts';
export * from './stock/fefo.ts';
export * from './stock/lot-trace.ts';
export * from './stock/lot-trace-export.ts';
export * from './stock/lots.ts';
export * from './stock/phone-warehouse.ts';
export * from './stock/quality-commands.ts';
export * from './stock/reasons.ts';
export * from './stock/shelf-life.ts';
export * from './stock/write-off-uploads.ts';
export * from './supply/consumption.ts';
export * from './supply/cooks.ts';
export * from './supply/demand.ts';
export {
  describeManufacturingStock,
  MANUFACTURING_PALLET_POLICY_KEY,
  type ManufacturingMinimumStock,
  type ManufacturingPackaging,
  type ManufacturingPackedStock,
  type ManufacturingPalletPolicy,
  manufacturingCasesPerPallet,
  manufacturingMinimumStock,
  zManufacturingPackaging,
  zManufacturingPalletPolicy,
} from './supply/packaging.ts';
export * from './supply/shortages.ts';
export * from './terminals/command.ts';
export * from './terminals/pairing.ts';
export * from './terminals/projection.ts';
export * from './values.ts';
