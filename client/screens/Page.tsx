import type { ReactNode } from 'react';
import { Page as PageFrame } from '../components/Page';
import { useMeetStore } from '../core/state/meet-store';

/** A tab's page, which knows whether a minimised room lies over it. */
export function Page({ children }: { children: ReactNode }) {
  const { activeRoom, roomMinimized } = useMeetStore();
  return <PageFrame underRoomBar={activeRoom !== null && roomMinimized}>{children}</PageFrame>;
}
