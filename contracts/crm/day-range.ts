/** Whether a period doesn't end before it begins. Either end may be open. */
export const isDayRange = ({ fromDate, toDate }: { fromDate: string | null; toDate: string | null }) =>
  !fromDate || !toDate || fromDate <= toDate;
