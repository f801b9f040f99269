/*
 * Runs a loop of turns in one room: the speaker who has waited longest is interpreted, and the
 * length of that turn sets the time of the next. Languages arrive as data packets and decide which
 * audio tracks are open and which captions go out. The list of people also decides whether a guest
 * speaks. Steps that lie in the future go through `#after`, so that `leave` can call them off.
 */
import { randomBytes } from 'node:crypto';
import { CALL_LANG_PREFS_TOPIC, EAR_META_TOPIC } from '@tallora/contracts/base-calls/calls/data-packets';
import { audioLangTrackName } from '@tallora/contracts/base-calls/calls/interpretation';
import { matchLanguage, type WebinarLang, webinarLangCodes } from '@tallora/contracts/base-calls/languages';
import { filledText, readJsonObject } from '@tallora/contracts/base-calls/wire';
import type { Agent, MediaServer } from '../media-server/index.ts';
import { type ScriptLang, script, scriptLangOf } from './script.ts';
import { everyFrame, Voice } from './voices.ts';

const interpreterIdentity = 'captions-interpreter';
/**
 * `index.ts` needs it to leave the guest out of the people. If it counted, it would keep its own
 * room from ever becoming empty.
 */
export const guestIdentity = 'demo-speaker';

/** The interpreter begins a little after the speaker. */
const lagMs = 700;
const pauseMs = 1_200;
const idleMs = 250;
/**
 * A sentence of 60 letters thus lasts 3,900 ms.
 */
const msPerLetter = 65;

interface Person {
  identity: string;
  name: string;
  /**
   * Unset until the first packet. Unset and null both count as no language.
   */
  spokenLang?: WebinarLang | null;
  captionLang?: WebinarLang | null;
  earLang?: WebinarLang | null;
}

/** Interprets whoever speaks in one room. For a webinar, and for somebody alone in a meeting, it brings a speaker. */
export class InterpretedRoom {
  readonly #media: Pick<MediaServer, 'addAgent'>;
  readonly #room: string;
  readonly #interpreter: Agent;
  readonly #people = new Map<string, Person>();
  /**
   * May hold identities that aren't in `#people`; `#takeTurn` passes over them.
   */
  readonly #speaking = new Set<string>();
  readonly #channels = new Map<WebinarLang, Voice>();
  readonly #timers = new Set<NodeJS.Timeout>();
  readonly #endFrames: () => void;
  /**
   * The count starts at zero in each room object, so this random part keeps the caption ids of two
   * sessions apart.
   */
  readonly #session = randomBytes(4).toString('hex');
  /** By identity, the number of the last sentence. */
  readonly #lastTurns = new Map<string, number>();
  #guest: { agent: Agent; voice: Voice } | undefined;
  #count = 0;

  constructor(media: Pick<MediaServer, 'addAgent'>, room: string) {
    this.#media = media;
    this.#room = room;
    this.#interpreter = media.addAgent(room, {
      identity: interpreterIdentity,
      name: 'Interpreter',
      onData: ({ from, topic, payload }) => {
        if (topic === CALL_LANG_PREFS_TOPIC) this.#learnLanguages(from, payload);
      },
      onSpeaking: (identity, isSpeaking) => {
        if (isSpeaking) this.#speaking.add(identity);
        else this.#speaking.delete(identity);
      },
    });
    // One clock drives all voices, in the pauses too; `#endFrames` stops it.
    this.#endFrames = everyFrame(() => {
      for (const voice of this.#channels.values()) voice.continue();
      this.#guest?.voice.continue();
    });
    this.#after(idleMs, () => this.#takeTurn());
  }

  get isEmpty() {
    return this.#people.size === 0;
  }

  welcome(identity: string, name: string) {
    // Somebody who joins again under the same identity starts without languages until the next
    // packet.
    this.#people.set(identity, { identity, name });
    this.#inviteGuest();
  }

  forget(identity: string) {
    // Must come before the last two calls, as both go by the people who are left.
    this.#people.delete(identity);
    this.#speaking.delete(identity);
    this.#lastTurns.delete(identity);
    this.#openChannels();
    this.#inviteGuest();
  }

  leave() {
    // Timers go first, so that no planned step reaches an agent that has left.
    for (const timer of this.#timers) clearTimeout(timer);
    this.#endFrames();
    this.#guest?.agent.leave();
    this.#interpreter.leave();
  }

  #learnLanguages(identity: string, payload: Uint8Array) {
    const person = this.#people.get(identity);
    const wire = readJsonObject(new Uint8Array(payload));
    if (!person || !wire) return;
    // A packet replaces all three languages: a null `earLang` gives up the one chosen before, and
    // its track closes if nobody else listens to it.
    person.spokenLang = matchLanguage(filledText(wire.spokenLang));
    person.captionLang = matchLanguage(filledText(wire.captionLang));
    person.earLang = matchLanguage(filledText(wire.earLang));
    this.#openChannels();
  }

  /** One track for each language that somebody listens to. */
  #openChannels() {
    const wanted = this.#languages('earLang');
    for (const [lang, voice] of this.#channels) {
      if (wanted.has(lang)) continue;
      voice.end();
      // A Map allows the entry just visited to be deleted during the loop.
      this.#channels.delete(lang);
    }
    for (const lang of wanted) {
      if (this.#channels.has(lang)) continue;
      const audio = this.#interpreter.publishAudio(audioLangTrackName(lang));
      this.#channels.set(lang, new Voice(audio, webinarLangCodes.indexOf(lang)));
    }
  }

  #languages(use: 'earLang' | 'captionLang') {
    // The empty array drops people without a language, and the set merges equal ones: two who
    // listen to German need one track.
    return new Set([...this.#people.values()].flatMap((person) => person[use] ?? []));
  }

  #inviteGuest() {
    // A meeting has the guest with exactly one person: it leaves when a second comes, and also
    // when the last one goes.
    const isWanted = this.#room.startsWith('webinar:') ? !this.isEmpty : this.#people.size === 1;
    if (isWanted && !this.#guest) {
      const options = { identity: guestIdentity, name: 'Demo speaker', isPerson: true };
      const agent = this.#media.addAgent(this.#room, options);
      this.#guest = { agent, voice: new Voice(agent.publishAudio('microphone'), 0) };
    } else if (!isWanted && this.#guest) {
      this.#guest.agent.leave();
      this.#guest = undefined;
    }
  }

  #takeTurn() {
    // The guest isn't in `#people`, so even if it is reported as speaking it is dropped here and
    // added just once below.
    const speakers = [...this.#speaking].flatMap((identity) => this.#people.get(identity) ?? []);
    if (this.#guest) speakers.push({ identity: guestIdentity, name: 'Demo speaker', spokenLang: this.#foreignLang() });
    const lastTurn = ({ identity }: Person) => this.#lastTurns.get(identity) ?? 0;
    // Whoever had no turn yet counts as 0 and goes first: with last turns 1, 2 and none, the third
    // speaks. Equal numbers keep the order in which they began to speak, as the sort is stable.
    const [speaker] = speakers.sort((one, other) => lastTurn(one) - lastTurn(other));
    // The turn is planned at once and only its length awaited: after one of 3,900 ms the next
    // begins at 5,100 ms.
    this.#after(speaker ? this.#interpret(speaker) + pauseMs : idleMs, () => this.#takeTurn());
  }

  /** A language that no listener speaks, reads or hears, so that there is something to interpret. */
  #foreignLang(): ScriptLang {
    const known = [...this.#people.values()].flatMap((one) => [one.spokenLang, one.captionLang, one.earLang]);
    // With English, French and German in use Spanish is left; with all four in use it is Spanish
    // as well.
    return (['es', 'en', 'de', 'fr'] as const).find((lang) => !known.includes(lang)) ?? 'es';
  }

  /** Returns how long it takes. */
  #interpret(speaker: Person) {
    const sentence = script[this.#count % script.length] ?? script[0];
    if (!sentence) return 0;
    // A caption's translations carry its id and their language; the number makes them recognisable as such.
    const id = `${this.#session}-${++this.#count}`;
    // Already counted up, so the number is at least 1 and ranks behind everybody who hasn't
    // spoken.
    this.#lastTurns.set(speaker.identity, this.#count);
    const spoken = scriptLangOf(speaker.spokenLang) ?? 'en';
    const text = sentence[spoken];
    const durationMs = text.length * msPerLetter;
    if (speaker.identity === guestIdentity) this.#guest?.voice.speak(durationMs);

    const caption = (captionId: string, language: ScriptLang, words: string, final: boolean) => {
      // Looked up when the caption is due and not when it is planned, as the speaker may leave in
      // between.
      const isHere = speaker.identity === guestIdentity ? this.#guest : this.#people.has(speaker.identity);
      // Without its speaker, a caption would stand under the meeting's title.
      if (isHere) this.#interpreter.sendCaption(speaker.identity, { id: captionId, language, text: words, final });
    };
    // In a text of 60 letters the search for a space begins at letter 30, so the first caption
    // ends between two words. The final one carries the same id.
    this.#after(lagMs, () => caption(id, spoken, text.slice(0, text.indexOf(' ', text.length / 2)), false));
    this.#after(durationMs, () => {
      caption(id, spoken, text, true);
      // Read at the end of the sentence, so a caption language chosen while it runs still counts.
      for (const wanted of this.#languages('captionLang')) {
        const lang = scriptLangOf(wanted);
        if (lang && lang !== spoken) caption(`${id}-${lang}`, lang, sentence[lang], true);
      }
    });

    // Fixed at the start of the sentence: a track opened later waits for the next one, and a track
    // in the spoken language stays out.
    const interpretations = [...this.#channels].filter(([lang]) => lang !== spoken);
    const lengths = interpretations.map(([lang, voice]) => {
      const words = sentence[scriptLangOf(lang) ?? 'en'];
      const length = words.length * msPerLetter;
      const mark = {
        id: `${id}-${lang}`,
        lang,
        speakerIdentity: speaker.identity,
        speakerName: speaker.name,
        text: words,
        durationMs: length,
      };
      this.#after(lagMs, () => {
        this.#mark({ ...mark, state: 'start' });
        voice.speak(length);
      });
      this.#after(lagMs + length, () => this.#mark({ ...mark, state: 'end' }));
      return lagMs + length;
    });
    // Translations differ in length: 60 letters last 3,900 ms, but a translation of 80 ends at 700
    // + 5,200 = 5,900 ms, and the turn lasts that long. Without tracks the original alone counts.
    return Math.max(durationMs, ...lengths);
  }

  #mark(mark: object) {
    this.#interpreter.sendData({ topic: EAR_META_TOPIC, payload: JSON.stringify(mark) });
  }

  #after(ms: number, step: () => void) {
    const timer = setTimeout(() => {
      // Taken out before the step runs, so the set holds only timers that are still to come.
      this.#timers.delete(timer);
      step();
    }, ms);
    this.#timers.add(timer);
  }
}
