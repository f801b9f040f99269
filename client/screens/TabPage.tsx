import type { ReactNode } from 'react';
import { Page } from '../components/Page';
import { useMeetStore } from '../core/state/meet-store';

/** A tab's page, which knows whether a minimised room lies over it. */
export function TabPage({ children }: { children: ReactNode }) {
  const { activeRoom, roomMinimized } = useMeetStore();
  return <Page underRoomBar={activeRoom !== null && roomMinimized}>{children}</Page>;
}
