// Apart from the schemas of packaging, which a page that only shows quantities would otherwise download.

/** Without `casesPerPallet` no case goes on a pallet. */
export function pack(units: number, unitsPerCase: number, casesPerPallet = Number.POSITIVE_INFINITY) {
  const cases = Math.floor(units / unitsPerCase);
  return { pallets: Math.floor(cases / casesPerPallet), cases: cases % casesPerPallet, units: units % unitsPerCase };
}
