import type { ReactNode } from 'react';

/** Content that stays in the page but leaves the tab order and the accessibility tree while something covers it. */
export function InertWhen({ covered, children }: { covered: boolean; children: ReactNode }) {
  return (
    <div inert={covered} style={{ display: 'flex', flexDirection: 'column', flex: 1, minHeight: 0 }}>
      {children}
    </div>
  );
}
