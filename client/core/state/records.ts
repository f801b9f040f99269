/*
 * Turns untyped data, such as parsed JSON, into the records of the store, field by field. Each
 * reader first narrows its input with `asRecord`; a value that lacks what the record can't do
 * without gives null or undefined, and lesser gaps get an empty text or stay undefined. Programme
 * and host readers answer null, which the store holds as "none", while the readers of nested
 * entries answer undefined.
 */
import { asList, asMap, asNumber, asRecord, asText } from '../json';
import type { ProgramSession, SavedProgram, SessionOutcome, StaffHost, StepCheckin } from './types';

// The records that come from the service and from the phone's storage. Fields that we don't know are kept.

function readOutcome(value: unknown): SessionOutcome | undefined {
  // The spread comes first, so that the checked fields below replace the raw ones of the same
  // name.
  const outcome = asRecord(value);
  return (
    outcome && {
      ...outcome,
      summary: asMap(outcome.summary, asText),
      actionStep: asMap(outcome.actionStep, asText),
      winners: asList(outcome.winners, (entry) => {
        // An entry that is no record has no name either, so the one test below refuses both. An
        // empty name passes.
        const winner = asRecord(entry);
        const displayName = asText(winner?.displayName);
        if (displayName === undefined) return undefined;
        return { ...winner, displayName, region: asText(winner?.region), note: asText(winner?.note) };
      }),
    }
  );
}

/** Ids become keys of plain objects, in which names such as "constructor" are taken. */
function readId(value: unknown): string {
  // `in` also sees inherited names: "toString" gives '', just like a missing id, while "s1" stays.
  // Several sessions may therefore share the empty id.
  const id = asText(value) ?? '';
  return id in {} ? '' : id;
}

/**
 * Only a value that is no record is refused; a session with gaps is kept. The earlier start is
 * looked up under two names, and `rescheduledFrom` wins when both are texts.
 */
function readSession(value: unknown): ProgramSession | undefined {
  const session = asRecord(value);
  return (
    session && {
      ...session,
      id: readId(session.id),
      sessionNumber: asNumber(session.sessionNumber),
      slug: asText(session.slug) ?? '',
      title: asMap(session.title, asText),
      startsAt: asText(session.startsAt),
      durationMin: asNumber(session.durationMin),
      status: asText(session.status) ?? '',
      speakerName: asText(session.speakerName) ?? '',
      speakerLang: asText(session.speakerLang),
      rescheduledFrom: asText(session.rescheduledFrom) ?? asText(session.rescheduledFromAt) ?? null,
      outcome: readOutcome(session.outcome),
    }
  );
}

/** Nothing without a slug: a programme that can't be opened again is not worth keeping. */
export function readProgram(value: unknown): SavedProgram | null {
  const program = asRecord(value);
  const slug = asText(program?.slug);
  if (!program || !slug) return null;
  return {
    ...program,
    slug,
    title: asMap(program.title, asText),
    passToken: asText(program.passToken),
    calendarToken: asText(program.calendarToken),
    referralCode: asText(program.referralCode),
    invitedCount: asNumber(program.invitedCount),
    primarySpokenLang: asText(program.primarySpokenLang),
    sessions: asList(program.sessions, readSession),
    isDemo: program.isDemo === true,
  };
}

/** Nothing without an access token and a workspace: such an account can't create a meeting. */
export function readStaffHost(value: unknown): StaffHost | null {
  // The result is built without a spread of the account, so further fields of the account are
  // dropped, while those of each workspace stay.
  const account = asRecord(value);
  const accessToken = asText(account?.accessToken);
  const workspaces = asList(account?.workspaces, (entry) => {
    const workspace = asRecord(entry);
    const tenantId = asText(workspace?.tenantId);
    return tenantId === undefined ? undefined : { ...workspace, tenantId, name: asText(workspace?.name) ?? '' };
  });
  const [first] = workspaces;
  if (!accessToken || !first) return null;
  // The selection must name a listed workspace: with "a" and "b" listed and "c" selected, "a" is
  // taken.
  const selected = workspaces.find(({ tenantId }) => tenantId === account?.selectedTenantId) ?? first;
  return {
    accessToken,
    refreshToken: asText(account?.refreshToken) ?? '',
    displayName: asText(account?.displayName) ?? 'Host',
    workspaces,
    selectedTenantId: selected.tenantId,
  };
}

/**
 * The time is required because check-ins of one session are compared by it, as text. Any status
 * but "pending" reads as "synced".
 */
export function readCheckin(value: unknown): StepCheckin | undefined {
  const checkin = asRecord(value);
  const completedAt = asText(checkin?.completedAt);
  if (completedAt === undefined) return undefined;
  return {
    note: asText(checkin?.note) ?? '',
    completedAt,
    syncStatus: checkin?.syncStatus === 'pending' ? 'pending' : 'synced',
  };
}
