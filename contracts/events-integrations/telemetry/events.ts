import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { frozen } from '../../validation/constants.ts';
import { findings, matching, oneOf, valueMap } from '../../validation/vocabulary.ts';
import { UI_DEVICES, UI_ROLE_BUCKETS } from './buckets.ts';
import { keyOfAtMost, type UiEventName, uiEventProps } from './event-props.ts';

export const UI_EVENTS_RETENTION_DAYS = 90;

export const UI_EVENT_NAMES = frozen(Object.keys(uiEventProps) as UiEventName[]);

const isOfMessenger = (name: UiEventName) => name.startsWith('ui.msg.') || name.startsWith('ui.call.');

/** What the phone apps may report: the events of the messenger and of calls. */
export const UI_MOBILE_EVENT_NAMES = frozen(UI_EVENT_NAMES.filter(isOfMessenger));

const screenPart = keyOfAtMost(32);

/** One use of a screen. It names no user: a role bucket and a session are all that it tells of the person. */
export const zUiEvent = z
  .strictObject({
    name: oneOf(UI_EVENT_NAMES),
    section: screenPart,
    tab: screenPart.optional(),
    device: oneOf(UI_DEVICES),
    role_bucket: oneOf(UI_ROLE_BUCKETS).optional(),
    session_id: zId,
    occurred_at: zTimestamp,
    app_version: matching(/^\d{1,4}(?:\.\d{1,4}){0,3}$/).optional(),
    /** As `uiEventProps` has them for this name. */
    props: valueMap.default({}),
  })
  .check(
    findings(function* ({ name, section, tab, props }) {
      const { error } = uiEventProps[name].safeParse(props);
      if (error) yield { message: error.message, path: ['props'] };

      const isInMessenger = (section === 'messages' || section === 'dock') && tab === undefined;
      if (isOfMessenger(name) && !isInMessenger) yield { message: 'messenger scope', path: ['section'] };
    }),
  );
export type UiEvent = z.infer<typeof zUiEvent>;
