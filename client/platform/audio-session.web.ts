// Browsers run the call's audio themselves and leave the choice of the output to the system.
export async function configureCallAudio(): Promise<void> {}
export async function startCallAudio(): Promise<void> {}
export async function stopCallAudio(): Promise<void> {}

export const audioOutputs = null;
