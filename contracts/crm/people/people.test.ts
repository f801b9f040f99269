/*
 * Checks the rules for a person's channels and for linking a person to a company. Both tables
 * change one valid sample at a time and list the issues expected. A changed `channels` replaces
 * the whole list, so entries that build on the valid one spread `primaries` first.
 */
import { testChanges } from '../../testing/issues.ts';
import { at, id } from '../../testing/samples.ts';
import { zCrmContactLinkInput } from './company-links.ts';
import { zCrmPersonEditInput } from './person-editor.ts';

const channel = (type: string, value: string, more = {}) => ({ type, value, id: null, isPrimary: false, ...more });
const primary = (type: string, value: string) => channel(type, value, { isPrimary: true });
const primaries = [primary('email', 'ana@example.com'), primary('phone', '1')];

// Channel values and IDs that differ only in case count as the same. With two primary emails and
// two primary phones the same message comes twice, once for each type.
testChanges(
  'a person',
  zCrmPersonEditInput,
  { contactId: id, expectedUpdatedAt: at, fullName: 'Ana', birthDate: null, channels: primaries },
  [
    [{ channels: [channel('email', 'ana')] }, ['channels.0.value: Invalid email']],
    [{ channels: [channel('phone', '1'.repeat(101))] }, ['channels: Phone too long']],
    [{ channels: [channel('other', 'ana'), channel('other', 'ANA')] }, ['channels: Duplicate channels']],
    [
      { channels: [channel('phone', '1', { id }), channel('phone', '2', { id: id.toUpperCase() })] },
      ['channels: Duplicate channels'],
    ],
    [
      { channels: [...primaries, primary('email', 'bo@example.com'), primary('phone', '2')] },
      ['channels: Only one primary channel per type', 'channels: Only one primary channel per type'],
    ],
    [{ channels: [primary('telegram', 'ana')] }, ['channels: Only email and phone can be primary']],
  ],
);

// A name of one space is trimmed to nothing, which is refused while `contactId` is null. An empty
// email passes as the literal, but a space does not equal it and is then read as an address.
testChanges(
  'a contact link',
  zCrmContactLinkInput,
  { companyId: id, contactId: null, fullName: 'Ana', title: '', note: '', isPrimary: false, expectedUpdatedAt: null },
  [
    [{ fullName: ' ' }, ['custom']],
    [{ fullName: undefined, contactId: id }, []],
    [{ email: '' }, []],
    [{ email: ' ana@example.com ' }, []],
    [{ email: ' ' }, ['email: invalid_format']],
  ],
);
