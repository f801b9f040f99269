import { filledText } from '@tallora/contracts/base-calls/wire';
import type { TextKey } from '../../../core/language/translate';
import { type ParsedJoinInput, parseJoinInput } from '../../../core/links/join-input';
import type { JoinErrorCode, WebinarJoinRequest } from '../../../core/service/webinars';
import { pickNextOrLiveSession } from '../../program-sessions';
import { withdrawMovedReminders } from '../../reminders';
import { joinErrorTexts, openWebinarRoom, programSeat } from '../../webinar-room';
import type { HomeApp } from '../home-app';
import type { JoinForm } from './join-form';
import { joinMeeting, meetingRequest } from './meeting-join';

const PASTE_HINT_MS = 3000;
/** A changing language takes the focus with it, and Android gives it back only a moment after a sheet has gone. */
const FOCUS_DELAY_MS = 150;

interface Join {
  readonly target: ParsedJoinInput;
  readonly displayName: string;
  /** The language to listen to. */
  readonly language: string;
}

/** What the home screen's buttons do. */
export function createJoinActions(app: HomeApp, form: JoinForm) {
  const { change } = form;

  /** A second join, from a double tap, would tear down the room that the first has opened. */
  async function alone(action: () => Promise<void>): Promise<void> {
    if (form.get().busy) return;
    change({ busy: true });
    try {
      await action();
    } finally {
      change({ busy: false });
    }
  }

  /** A folded room keeps the name that the others see there, and its interpreter, until another takes its place. */
  const isInRoom = () => app.getMeetStore().activeRoom !== null;

  async function join({ target, displayName, language }: Join): Promise<void> {
    const request = meetingRequest(
      app.getMeetStore(),
      { code: target.codeOrSlug, displayName, preferredLang: language, passToken: target.passToken },
      target.lang ?? language,
    );
    if (!isInRoom()) {
      await app.setDisplayName(displayName);
      await app.setEarLangPref(language);
    }
    if (target.kind === 'series') {
      change({ joinError: await joinProgram(target, displayName, language) });
    } else if (target.kind === 'webinar') {
      const { codeOrSlug: webinarIdOrSlug, passToken } = target;
      const error = await joinWebinar({ webinarIdOrSlug, passToken, displayName, preferredLang: language });
      change({ joinError: error && joinErrorTexts[error] });
    } else {
      change({ joinError: await joinMeeting(app, form, request) });
    }
  }

  async function joinWebinar(request: WebinarJoinRequest): Promise<JoinErrorCode | null> {
    const error = await openWebinarRoom(request, app);
    if (!error) await app.setEarLangPref(request.preferredLang);
    return error;
  }

  /** Calendars and invitations link without a pass: whoever has one for that programme keeps his place in it. */
  function savedPass(slug: string): string | undefined {
    const { savedProgram } = app.getMeetStore();
    return savedProgram?.slug === slug && !savedProgram.isDemo ? savedProgram.passToken : undefined;
  }

  async function fetchProgram(slug: string, passToken?: string) {
    const program = await app.fetchSeriesPortal(slug, passToken);
    // The answer need not name the pass that it was asked with.
    return typeof program === 'string' ? program : { ...program, passToken: program.passToken || passToken };
  }

  /** Keeps the programme and enters what runs now; the schedule tells the rest. */
  async function joinProgram(
    { codeOrSlug, passToken }: ParsedJoinInput,
    displayName: string,
    language: string,
  ): Promise<TextKey | null> {
    const usedPass = passToken ?? savedPass(codeOrSlug);
    let program = await fetchProgram(codeOrSlug, usedPass);
    const isRefused = program === 'invalid_pass' || program === 'not_found';
    if (isRefused && usedPass !== passToken) program = await fetchProgram(codeOrSlug);
    if (typeof program === 'string') return joinErrorTexts[program];
    withdrawMovedReminders(program.sessions, app.getMeetStore(), app);
    await app.setSavedProgram(program);
    const live = program.sessions.find(({ status }) => status === 'live');
    if (!live) {
      app.openSchedule(false);
      return null;
    }
    const error = await joinWebinar({ ...programSeat(program, live), displayName, preferredLang: language });
    if (error) app.openSchedule(true);
    return null;
  }

  const handleJoin = () =>
    alone(async () => {
      const { code, name } = form.get();
      change({ joinError: null, programError: null });
      const target = parseJoinInput(code);
      if (!target) return change({ joinError: 'home.errorEmptyCode' });
      const displayName = name.trim();
      if (!displayName) {
        change({ joinError: 'home.errorEmptyName' });
        return app.focusNameField();
      }
      if (target.lang) await app.setMeetLocale(target.lang);
      await join({ target, displayName, language: target.lang ?? app.getMeetLocale() });
    });

  const handleJoinSavedProgram = () =>
    alone(async () => {
      const { savedProgram, displayName: storedName } = app.getMeetStore();
      const session = savedProgram && pickNextOrLiveSession(savedProgram.sessions);
      if (!session) return;
      if (session.status !== 'live') return app.openSchedule(false);
      const displayName = filledText(form.get().name, storedName);
      change({ programError: displayName ? null : 'home.errorEmptyName' });
      if (!displayName) return app.focusNameField();
      const error = await openWebinarRoom(
        { ...programSeat(savedProgram, session), displayName, preferredLang: app.getMeetLocale() },
        app,
      );
      change({ programError: error && joinErrorTexts[error] });
    });

  let hintTimer: ReturnType<typeof setTimeout> | undefined;

  function showTimedPasteHint(pasteHint: TextKey): void {
    change({ pasteHint });
    clearTimeout(hintTimer);
    hintTimer = setTimeout(() => change({ pasteHint: null }), PASTE_HINT_MS);
  }

  /** For reading and listening alike. What was typed stays, though the screens are drawn anew. */
  function chooseAppLanguage(language: string): void {
    app.setMeetLocale(language);
    app.setEarLangPref(language);
  }

  /** The language that somebody brings along or chooses for a room to come. */
  function changeLanguage(language: string): void {
    if (isInRoom()) app.setMeetLocale(language);
    else chooseAppLanguage(language);
  }

  const focusNameSoon = () => app.whenSheetsHaveGone(() => setTimeout(app.focusNameField, FOCUS_DELAY_MS));

  /** Fills the code field; people see what they are about to join and press Join themselves. */
  async function handlePasteLink(): Promise<void> {
    change({ joinError: null, pasteHint: null });
    const code = (await app.readClipboard()).trim();
    if (!code) return showTimedPasteHint('home.clipboardEmpty');
    const detected = parseJoinInput(code);
    change({ code, detected });
    app.feelTap();
    if (detected?.lang) changeLanguage(detected.lang);
    if (!filledText(form.get().name, app.getMeetStore().displayName)) focusNameSoon();
  }

  async function handleQrScanned({ raw, parsed }: { raw: string; parsed: ParsedJoinInput }): Promise<void> {
    change({ code: raw, detected: null, joinError: null, programError: null });
    const language = parsed.lang ?? app.getMeetLocale();
    if (parsed.lang) changeLanguage(parsed.lang);
    const displayName = filledText(form.get().name, app.getMeetStore().displayName);
    if (displayName) return alone(() => join({ target: parsed, displayName, language }));
    change({ joinError: 'home.errorEmptyName' });
    focusNameSoon();
  }

  /** Asks again after the host has declined or locked the meeting. */
  const handleRetry = () =>
    alone(async () => {
      const { waiting } = form.get();
      if (!waiting) return;
      const { code, displayName, passToken, preferredLang } = waiting;
      change({ waiting: null, joinError: null });
      const target: ParsedJoinInput = { kind: 'meeting', codeOrSlug: code, passToken };
      await join({ target, displayName, language: preferredLang });
    });

  const leaveWaitingRoom = () => change({ waiting: null });

  function chooseListeningLanguage(preferredLang: string): void {
    const { waiting } = form.get();
    changeLanguage(preferredLang);
    if (waiting) change({ waiting: { ...waiting, preferredLang } });
  }

  return {
    handleJoin,
    handleJoinSavedProgram,
    handlePasteLink,
    handleQrScanned,
    handleRetry,
    leaveWaitingRoom,
    chooseListeningLanguage,
    chooseAppLanguage,
  };
}
