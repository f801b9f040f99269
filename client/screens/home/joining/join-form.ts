import type { TextKey } from '../../../core/language/translate';
import type { ParsedJoinInput } from '../../../core/links/join-input';
import { createFields, type Fields } from '../../../core/state/fields';
import type { WaitingRoomState } from '../waiting/waiting-state';

/** What the home screen holds. Messages are keys: they are shown in the language of the moment. */
export interface JoinState {
  readonly code: string;
  readonly name: string;
  /** The name belongs to the user, or was taken over from the last join. */
  readonly nameTouched: boolean;
  /** A join is under way. */
  readonly busy: boolean;
  readonly joinError: TextKey | null;
  readonly programError: TextKey | null;
  readonly pasteHint: TextKey | null;
  /** What the pasted text leads to. */
  readonly detected: ParsedJoinInput | null;
  readonly waiting: WaitingRoomState | null;
}

const blank: JoinState = {
  code: '',
  name: '',
  nameTouched: false,
  busy: false,
  joinError: null,
  programError: null,
  pasteHint: null,
  detected: null,
  waiting: null,
};

export interface JoinForm extends Fields<JoinState> {
  typeCode(code: string): void;
  typeName(name: string): void;
  /** Fills the empty field once; afterwards it is the user's. */
  takeOverName(storedName: string): void;
}

export function createJoinForm(): JoinForm {
  const fields = createFields(blank);
  const { get, change } = fields;
  return {
    ...fields,
    typeCode: (code) => change({ code, joinError: null, pasteHint: null, detected: null }),
    typeName: (name) => change({ name, nameTouched: true, joinError: null, programError: null }),
    takeOverName(storedName) {
      if (storedName && !get().nameTouched) change({ name: storedName, nameTouched: true });
    },
  };
}
