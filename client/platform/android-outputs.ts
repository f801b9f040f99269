import { AudioSession } from '@livekit/react-native';
import { atMost } from './at-most';

/** The order in which the media client picks an output while the user has chosen none. */
export const preferredOutputs = ['bluetooth', 'headset', 'speaker', 'earpiece'] as const;

// @livekit/react-native 3.0: it doesn't tell which output was chosen, and forgets the choice when the output goes, and
// with each session.
let chosenOutput: string | undefined;

const forgetChoice = () => {
  chosenOutput = undefined;
};

const SESSION_END_MS = 1000;
const READ_EVERY_MS = 50;

/**
 * A phone ends a session only when it gets to it, and has outputs until then. @livekit/react-native 3.0: it overlooks a
 * start meanwhile.
 */
async function lastSessionEnd(): Promise<void> {
  for (let waitedMs = 0; waitedMs < SESSION_END_MS; waitedMs += READ_EVERY_MS) {
    if ((await AudioSession.getAudioOutputs()).length === 0) return;
    await new Promise((resolve) => setTimeout(resolve, READ_EVERY_MS));
  }
}

/** Where a call's sound comes out on Android. */
export const androidOutputs = {
  async begin() {
    forgetChoice();
    await atMost(SESSION_END_MS, lastSessionEnd());
  },
  end: forgetChoice,
  async read() {
    const available = await AudioSession.getAudioOutputs();
    if (chosenOutput && !available.includes(chosenOutput)) forgetChoice();
    const sdkSelected = preferredOutputs.find((output) => available.includes(output));
    return { available, selected: chosenOutput, sdkSelected };
  },
  async select(output: string) {
    await AudioSession.selectAudioOutput(output);
    chosenOutput = output;
  },
};
