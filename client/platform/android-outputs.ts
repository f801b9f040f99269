import { AudioSession } from '@livekit/react-native';

/** The order in which the media client picks an output while the user has chosen none. */
export const preferredOutputs = ['bluetooth', 'headset', 'speaker', 'earpiece'] as const;

// The media client doesn't tell which output was chosen. It forgets the choice when the output goes, and with each session.
let chosenOutput: string | undefined;

const forgetChoice = () => {
  chosenOutput = undefined;
};

/** Where a call's sound comes out on Android. */
export const androidOutputs = {
  begin: async () => forgetChoice(),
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
