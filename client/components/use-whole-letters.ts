import { Dimensions, Platform, type TextStyle } from 'react-native';
import { createObservable, useObservable } from '../core/state/observable';

const isEnlarged = () => Dimensions.get('window').fontScale > 1;
const cutsLetters = createObservable(false);

// Android 14 and later enlarge large sizes less than small ones, and a row's height by itself.
if (Platform.OS === 'android' && Platform.Version >= 34) {
  cutsLetters.set(isEnlarged());
  Dimensions.addEventListener('change', () => cutsLetters.set(isEnlarged()));
}

const ownHeight: TextStyle = { lineHeight: undefined };

/** The end of a text's style: lets a row be as high as its letters where the system would cut enlarged ones. */
export const useWholeLetters = (): TextStyle | null => (useObservable(cutsLetters) ? ownHeight : null);
