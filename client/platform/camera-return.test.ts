/*
 * Checks when `bringCameraBack` restarts a camera, with a fake phone and a fake camera in place of
 * the real ones. `joinWithCamera` registers the listener, which the mocked `AppState` stores in
 * `phone.turnTo`, and `lookAtAnotherApp` then plays a trip out of the app and back through it.
 */
import { Room } from 'livekit-client';
import { afterEach, expect, test, vi } from 'vitest';
import { bringCameraBack } from './camera-return';

/**
 * Hoisted, because `vi.mock` is moved above the imports and its factory needs this object by then.
 */
const phone = vi.hoisted(() => ({ OS: 'android', turnTo: (_state: string) => {} }));

vi.mock('react-native', () => ({
  Platform: phone,
  AppState: {
    addEventListener(_event: string, listener: typeof phone.turnTo) {
      phone.turnTo = listener;
      return { remove: () => Object.assign(phone, { turnTo: () => {} }) };
    },
  },
}));

/** Like a phone's, it films from the moment its track is enabled until that is disabled or another app takes it. */
class FakeCamera {
  isFilming = true;
  starts = 0;
  #isEnabled = true;

  set enabled(isEnabled: boolean) {
    // Setting the same value again does nothing, so a camera that was taken away films again only
    // after being switched off and on.
    if (isEnabled === this.#isEnabled) return;
    this.#isEnabled = isEnabled;
    this.isFilming = isEnabled;
    if (isEnabled) this.starts += 1;
  }
}

function joinWithCamera({ isMuted = false } = {}) {
  const camera = new FakeCamera();
  const track = { isMuted, mediaStreamTrack: camera };
  const room = Object.assign(new Room(), { localParticipant: { getTrackPublication: () => ({ track }) } });
  return { camera, release: bringCameraBack(room) };
}

function lookAtAnotherApp(camera: FakeCamera) {
  phone.turnTo('background');
  // The track stays enabled while its camera is taken, so only `isFilming` changes here.
  camera.isFilming = false;
  phone.turnTo('active');
}

afterEach(() => void Object.assign(phone, { OS: 'android' }));

test('a camera that another app took films again each time the user is back, until he leaves the room', () => {
  const { camera, release } = joinWithCamera();
  // The starts add up over both returns, which shows one restart for each.
  for (const starts of [1, 2]) {
    lookAtAnotherApp(camera);
    expect(camera).toMatchObject({ isFilming: true, starts });
  }
  release();
  lookAtAnotherApp(camera);
  expect(camera.isFilming).toBe(false);
});

test('a camera that was switched off stays off', () => {
  const { camera } = joinWithCamera({ isMuted: true });
  lookAtAnotherApp(camera);
  expect(camera.isFilming).toBe(false);
});

test('an iPhone brings its camera back by itself', () => {
  phone.OS = 'ios';
  const { camera } = joinWithCamera();
  lookAtAnotherApp(camera);
  // The count tells it, for this fake never resumes filming by itself.
  expect(camera.starts).toBe(0);
});
