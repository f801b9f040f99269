/** The most that the text of one import may hold. */
export const crmFileImportLimits = { characters: 500_000, rows: 2000, columns: 100 } as const;

/** The most that a workbook may hold: `bytes` as a file, `unpacked` bytes in the `entries` of its package. */
export const crmWorkbookImportLimits = { bytes: 2_097_152, unpacked: 8_388_608, entries: 1000, sheets: 20 } as const;
