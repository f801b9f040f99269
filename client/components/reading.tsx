import { createContext, type ReactNode, useContext, useMemo } from 'react';

type Reading = {
  locale: string;
  /** Rows run from the right and texts align right. Nothing else in the app mirrors itself. */
  isRtl: boolean;
};

const ReadingContext = createContext<Reading>({ locale: 'en', isRtl: false });

/** Tells everything inside in which language, and thus direction, it is read. */
export function ReadingProvider({ locale, isRtl, children }: Reading & { children: ReactNode }) {
  const reading = useMemo(() => ({ locale, isRtl }), [locale, isRtl]);
  return <ReadingContext value={reading}>{children}</ReadingContext>;
}

export const useReading = () => useContext(ReadingContext);
