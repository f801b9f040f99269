const separators = String.raw`\s<>,;"'()`;

// A word holds one address at most, from its start. Trying each later start and each later "@" too finds no other,
// and takes minutes on a header of a few kilobytes.
const address = new RegExp(
  String.raw`(?<![^${separators}])[^${separators}][^${separators}@]*@[^${separators}]+\.[a-z0-9-]+`,
  'g',
);

/** The distinct mail addresses in a text such as a "To" header, in lower case and in their order. */
export const mailAddresses = (text?: string | null): string[] => [...new Set(text?.toLowerCase().match(address))];

const automaticPhrases = [
  'accepted',
  'declined',
  'tentative',
  'tentatively accepted',
  'cancell?ed',
  'automatic reply',
  'auto[- ]?reply',
  'out of office',
  'undeliverable',
  'delivery status notification',
  'read',
  'принято',
  'отклонено',
  'автоответ',
  'prihvaćeno',
  'odbijeno',
];
const automaticSubject = new RegExp(String.raw`^\s*(?:${automaticPhrases.join('|')})(?:[\s:]|$)`, 'i');

/** Whether a subject is that of a calendar answer, an automatic reply, a delivery report or a read receipt. */
export const crmMailAutomaticSubject = (subject?: string | null) => automaticSubject.test(subject ?? '');
