// Where and when a meeting is joined. No schema library here, so that a client can load this file at start.
import { instantOf, MINUTE_MS } from '../../validation/calendar.ts';
import type { Meeting } from './meeting.ts';

/** Minutes before its start from which a meeting can be joined. */
export const MEETING_EARLY_JOIN_MIN = 10;
/** Minutes before its start from which a meeting stands in the meeting bar. */
export const MEETING_BAR_LEAD_MIN = 15;
/** Minutes before its start at which people are reminded of a meeting. */
export const MEETING_REMINDER_LEAD_MIN = 5;

/** The name of a meeting's room on the media server. */
export const meetingRoom = (meetingId: string) => `meeting:${meetingId}`;

export const meetingEndsAt = (startsAt: string | Date, durationMin: number) =>
  new Date((typeof startsAt === 'string' ? instantOf(startsAt) : startsAt.getTime()) + durationMin * MINUTE_MS);

type Scheduled = Pick<Meeting, 'starts_at' | 'duration_min' | 'status'>;

export interface MeetingJoinWindow {
  /** In milliseconds since 1970, as is `endsAt`. */
  opensAt: number;
  endsAt: number;
  joinable: boolean;
  /** Whether the meeting stands in the meeting bar. */
  visible: boolean;
  /** By the clock alone: a meeting that was cancelled or is over has a phase too. */
  phase: 'upcoming' | 'live';
  /** To the start or, once live, since the start; rounded up. */
  minutes: number;
}

export function meetingJoinWindow(meeting: Scheduled, now: number): MeetingJoinWindow {
  const start = instantOf(meeting.starts_at);
  const opensAt = start - MEETING_EARLY_JOIN_MIN * MINUTE_MS;
  const endsAt = start + meeting.duration_min * MINUTE_MS;
  const isActive = meeting.status === 'scheduled' || meeting.status === 'live';
  return {
    opensAt,
    endsAt,
    joinable: isActive && opensAt <= now && now <= endsAt,
    visible: isActive && start - MEETING_BAR_LEAD_MIN * MINUTE_MS <= now && now <= endsAt,
    phase: now < start ? 'upcoming' : 'live',
    minutes: Math.ceil(Math.abs(start - now) / MINUTE_MS),
  };
}

export const isMeetingJoinable = (meeting: Scheduled) => meetingJoinWindow(meeting, Date.now()).joinable;
