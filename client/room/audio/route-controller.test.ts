/*
 * Drives the route controller step by step under a fake clock. Most tests put it over a hand-made
 * adapter whose snapshots they number and push themselves; the last two use the native adapter, so
 * that polling and the controller are tried together. State is read at chosen moments: right after
 * a call, once the queued promises have run, or when a timer falls due.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { nativeAudioRouteAdapter } from './route-adapter';
import { type AudioRouteSnapshot, createAudioRouteController } from './route-controller';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/**
 * Lets the chained promises of a choice run without moving the clock, so neither a poll nor the
 * timeout can fire meanwhile.
 */
const settle = () => vi.advanceTimersByTimeAsync(0);

/** A phone whose outputs the test decides, and a started controller over it. */
async function setUp() {
  // With `obeys` false, `select` still resolves but the selected route stays as it was.
  const phone = { available: ['speaker', 'earpiece'], selected: 'speaker', obeys: true };
  let revision = 0;
  let push: (snapshot: AudioRouteSnapshot) => void = () => {};
  let observer = '';
  // Each call takes the next revision, and `fields` come last, so a snapshot counts as new unless
  // a test overrides its revision.
  const snapshot = (fields: Partial<AudioRouteSnapshot> = {}): AudioRouteSnapshot => {
    revision += 1;
    return { observer, revision, generation: 1, active: true, ...phone, ...fields };
  };
  const adapter = {
    observe: vi.fn(async (id: string, onSnapshot: typeof push) => {
      // The controller makes up its own id and drops snapshots that carry another, so the id must
      // be known before the first one is built.
      observer = id;
      push = onSnapshot;
      return snapshot();
    }),
    refresh: vi.fn(async () => snapshot()),
    select: vi.fn(async (route: string) => {
      if (phone.obeys) phone.selected = route;
    }),
    release: vi.fn(),
  };
  const controller = createAudioRouteController(adapter);
  await controller.start();
  return { phone, adapter, controller, snapshot, push: (pushed: AudioRouteSnapshot) => push(pushed) };
}

test('a choice is pending until the phone confirms it', async () => {
  const { controller } = await setUp();
  const known = controller.getSnapshot();
  controller.select('earpiece');
  expect(controller.getSnapshot()).toMatchObject({ selected: 'speaker', pending: 'earpiece' });
  await settle();
  expect(controller.getSnapshot()).toMatchObject({ selected: 'earpiece', pending: null, error: null });
  // The state read earlier has to stay as it was: a change makes a new object.
  expect(known).toMatchObject({ selected: 'speaker', pending: null });
});

test('of two quick choices only the second reaches the phone', async () => {
  const { controller, adapter } = await setUp();
  controller.select('earpiece');
  controller.select('speaker');
  // Runs well past the 4000 ms timeout, so a timer left over from either choice would show up as
  // an error.
  await vi.advanceTimersByTimeAsync(10_000);
  // The first choice is already outdated when its step begins. The second is confirmed by its
  // first refresh, since the speaker is in use anyway, and still goes to the phone.
  expect(adapter.select.mock.calls).toEqual([['speaker']]);
  expect(controller.getSnapshot()).toMatchObject({ selected: 'speaker', pending: null, error: null });
});

test('a choice that comes to nothing says why', async () => {
  const { controller, phone, adapter, push, snapshot } = await setUp();
  controller.select('bluetooth');
  expect(controller.getSnapshot()).toMatchObject({ pending: null, error: 'unavailable' });

  phone.obeys = false;
  controller.select('earpiece');
  // One millisecond short of the default timeout. The refresh after the selection still shows the
  // speaker, which leaves the choice pending.
  await vi.advanceTimersByTimeAsync(3999);
  expect(controller.getSnapshot()).toMatchObject({ pending: 'earpiece', error: null });
  await vi.advanceTimersByTimeAsync(1);
  expect(controller.getSnapshot()).toMatchObject({ pending: null, error: 'timeout' });

  adapter.select.mockRejectedValueOnce(new Error('busy'));
  controller.select('earpiece');
  await settle();
  expect(controller.getSnapshot()).toMatchObject({ pending: null, error: 'failed' });

  controller.select('earpiece');
  // Arrives before the queued step has run. An inactive snapshot empties the list, so the pending
  // route counts as lost.
  push(snapshot({ active: false }));
  expect(controller.getSnapshot()).toEqual({ available: [], selected: null, pending: null, error: 'unavailable' });
});

test('snapshots that are stale, of an older generation or meant for others change nothing', async () => {
  const { controller, push, snapshot } = await setUp();
  const before = controller.getSnapshot();
  // The observation took revision 1 and generation 1, so an equal revision is stale already. The
  // next two snapshots have revisions 3 and 4 and can be held back only by their generation and
  // their observer.
  push(snapshot({ revision: 1, selected: 'earpiece' }));
  push(snapshot({ generation: 0, selected: 'earpiece' }));
  push(snapshot({ observer: 'route-other', selected: 'earpiece' }));
  expect(controller.getSnapshot()).toBe(before);
});

test('nothing changes after the end', async () => {
  const { controller, adapter, push, snapshot } = await setUp();
  controller.select('earpiece');
  controller.dispose();
  controller.dispose();
  // The choice is still pending in this state, because disposing stops the work without touching
  // the fields.
  const last = controller.getSnapshot();
  push(snapshot());
  await vi.advanceTimersByTimeAsync(10_000);
  expect(controller.getSnapshot()).toBe(last);
  expect(adapter.select).not.toHaveBeenCalled();
  expect(adapter.release).toHaveBeenCalledTimes(1);
});

test('over a real phone, outputs that come and go are noticed and a choice is confirmed', async () => {
  const phone = {
    available: ['speaker', 'earpiece'],
    selected: undefined as string | undefined,
    sdkSelected: 'speaker',
  };
  const select = async (route: string) => {
    phone.selected = route;
  };
  const controller = createAudioRouteController(nativeAudioRouteAdapter({ read: async () => ({ ...phone }), select }));
  await controller.start();
  expect(controller.getSnapshot()).toMatchObject({ available: ['speaker', 'earpiece'], selected: 'speaker' });
  controller.select('earpiece');
  await settle();
  expect(controller.getSnapshot()).toMatchObject({ selected: 'earpiece', pending: null });
  // Back to what the last poll saw, before the next one comes.
  phone.selected = undefined;
  // The refresh after the selection noted the earpiece as told, so this poll sees a difference.
  // Measured against the speaker seen at the start, it would keep silent.
  await vi.advanceTimersByTimeAsync(2000);
  expect(controller.getSnapshot().selected).toBe('speaker');
  Object.assign(phone, { available: ['bluetooth', 'speaker'], selected: undefined, sdkSelected: 'bluetooth' });
  await vi.advanceTimersByTimeAsync(2000);
  expect(controller.getSnapshot()).toMatchObject({ available: ['bluetooth', 'speaker'], selected: 'bluetooth' });
  controller.dispose();
  // Covers the poll's interval as well as the timeout of the choice.
  expect(vi.getTimerCount()).toBe(0);
});

test('without a choice of outputs the observation fails and the list stays empty', async () => {
  const controller = createAudioRouteController(nativeAudioRouteAdapter(null));
  // Resolves although the observation rejects; the failure is found in the state.
  await controller.start();
  expect(controller.getSnapshot()).toEqual({ available: [], selected: null, pending: null, error: 'failed' });
});
