/*
 * Keeps the screen on under a tag until that tag is released, ignoring failures.
 */
import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

const ignoreFailure = () => {};

export const keepAwake = (tag: string): void => void activateKeepAwakeAsync(tag).catch(ignoreFailure);

export const letSleep = (tag: string): void => void deactivateKeepAwake(tag).catch(ignoreFailure);
