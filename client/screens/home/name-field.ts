import { createRef } from 'react';
import type { TextInput } from 'react-native';

/** The field on the screen now. A join may outlast the screen on which it began: a new language draws another. */
export const nameField = createRef<TextInput>();
