import { createElement, type ReactNode } from 'react';
import { flushSync } from 'react-dom';
import type { Root } from 'react-dom/client';
import { expect, test, vi } from 'vitest';
import { getMeetStore, setActiveRoom } from '../../core/state/meet-store';
import { sampleMeeting } from '../testing/sample-session';
import { LiveRoomHost } from './LiveRoomHost';

vi.mock('react-native', () => ({ Platform: { OS: 'android' } }));
vi.mock('../../components/look', () => ({ RoomLook: ({ children }: { children: ReactNode }) => children }));
vi.mock('./ActiveRoomSessionHost', () => ({ ActiveRoomSessionHost: () => null }));

/** Draws in as little of a browser as React needs for what draws nothing. */
async function start(screens: ReactNode): Promise<Root> {
  vi.stubGlobal('window', { HTMLIFrameElement: class {} });
  const { createRoot } = await vi.importActual<{ createRoot(container: object): Root }>('react-dom/client');
  const element = { nodeType: 1, tagName: 'DIV', addEventListener() {} };
  const root = createRoot({ ...element, ownerDocument: element });
  flushSync(() => root.render(screens));
  return root;
}

test('a call ends with the screens, so that their next start finds none to join', async () => {
  setActiveRoom(sampleMeeting, 'en');
  const screens = await start(createElement(LiveRoomHost));
  expect(getMeetStore().activeRoom).toBe(sampleMeeting);
  screens.unmount();
  expect(getMeetStore().activeRoom).toBeNull();
});
