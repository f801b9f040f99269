export interface AudioSessionQueue {
  /** Runs the task after all earlier ones. The result is the task's own. */
  enqueue<T>(task: () => Promise<T>): Promise<T>;
}

/** The phone has one audio session: a call that starts must never overtake the end of the one before. */
export function createAudioSessionQueue(): AudioSessionQueue {
  let last: Promise<unknown> = Promise.resolve();
  return {
    enqueue(task) {
      const done = last.then(task);
      last = done.catch(() => {});
      return done;
    },
  };
}

/** The app's one queue. */
export const { enqueue: enqueueAudioSessionTask } = createAudioSessionQueue();
