import { zId } from '../base-calls/base-types.ts';

/** An identifier that is held in lower case, so that one record has one spelling. `zId` keeps what was sent. */
export const lowerCaseId = zId.toLowerCase();
