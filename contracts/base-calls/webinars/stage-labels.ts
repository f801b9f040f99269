/*
 * Holds the texts of a viewer's stage page in three built-in languages and picks one set for a
 * language tag. The English object defines the keys. Its type makes the compiler demand the same
 * keys of the Russian and Serbian tables, and its keys at run time build the Zod schema, so a
 * label added there reaches the types and the validation together. The lookup normalizes the tag
 * first and then returns one of the three sets whole, without mixing languages.
 */
import * as z from 'zod';
import { fields, text } from '../../validation/vocabulary.ts';
import { normalizeWebinarLocale } from '../languages.ts';

/**
 * Left without a type annotation on purpose of the key union below: declared as `Record<string,
 * string>`, its keys would widen to `string` and a forgotten translation would compile. Capitals
 * are part of the texts themselves in `connecting`, `live`, `ended` and `replay`, and five labels
 * end in the single character "…"; the stage test holds the English, Russian and Serbian sets to
 * both.
 */
const english = {
  // The broadcast
  connecting: 'CONNECTING',
  live: 'LIVE',
  ended: 'ENDED',

  // Sound that the browser holds back, and leaving
  unmute: 'Enable audio & interpretation',
  unmute_hint: 'Your browser keeps the sound off until you tap',
  leave: 'Leave',

  // Chat and questions
  chat_tab: 'Chat',
  qa_tab: 'Q&A',
  chat_placeholder: 'Write a message…',
  ask_question: 'Ask the speaker a question…',
  submit: 'Send',
  empty_chat: 'No messages yet',
  empty_qa: 'No questions yet',
  pinned_question: 'Pinned question',
  question_sent_moderation: 'Question sent. It will appear once approved.',

  // Interactive slides
  vote: 'Vote',
  quiz_answered: 'Answer received',
  word_cloud_placeholder: 'Enter one or two words…',
  giveaway_enter: 'Enter the giveaway',
  giveaway_won: 'You won a prize!',
  one_tap_buy: 'Buy in one tap',

  // Languages to listen to and to read
  audio_channel: 'Audio channel',
  original_floor: 'Original audio',
  interpreting_live: 'Live interpretation',
  captions: 'Captions',
  captions_on: 'Captions on',
  captions_off: 'Captions off',

  replay: 'REPLAY',

  // The phone plays the sound while the computer keeps the slides
  companion_mode: 'Sound transferred to phone (Companion Mode)',
  companion_mode_desc: 'The slides stay here, the sound plays on your phone',
  return_sound_here: 'Bring the sound back here',

  // Moving to a phone by a QR code that works once
  handoff_button: 'Continue on phone',
  handoff_title: 'Continue on your phone',
  handoff_desc: 'Scan the code with your phone’s camera. It works only once.',
  handoff_expires_prefix: 'Code expires in',
  handoff_refresh: 'Get a new code',
  handoff_close: 'Close',

  waiting_for_host: 'Waiting for the host…',
  waiting_slide: 'Waiting for the slide…',

  // The speaker's tile
  speaker_camera_off: 'Audio-only broadcast',
  speaker_badge: 'Speaker',
};

/**
 * Follows the English table by itself. A label added there stops the compilation until both
 * translations have it, and one removed there makes its leftover translations an error.
 */
type LabelKey = keyof typeof english;

/**
 * Also shown for Kyrgyz and Kazakh tags, so a change of wording here reaches those viewers too.
 * Word order is free, but the keys must keep the order of the English table where a text ends in
 * "…", because the test compares those keys as an ordered list.
 */
const russian: Record<LabelKey, string> = {
  connecting: 'ПОДКЛЮЧЕНИЕ',
  live: 'В ЭФИРЕ',
  ended: 'ЗАВЕРШЕНО',

  unmute: 'Включить звук и перевод',
  unmute_hint: 'Браузер включит звук только после нажатия',
  leave: 'Выйти',

  chat_tab: 'Чат',
  qa_tab: 'Вопросы (Q&A)',
  chat_placeholder: 'Напишите сообщение…',
  ask_question: 'Задайте вопрос спикеру…',
  submit: 'Отправить',
  empty_chat: 'Сообщений пока нет',
  empty_qa: 'Вопросов пока нет',
  pinned_question: 'Закреплённый вопрос',
  question_sent_moderation: 'Вопрос отправлен. Он появится после проверки.',

  vote: 'Голосовать',
  quiz_answered: 'Ответ принят',
  word_cloud_placeholder: 'Введите слово…',
  giveaway_enter: 'Участвовать в розыгрыше',
  giveaway_won: 'Вы выиграли приз!',
  one_tap_buy: 'Купить в одно касание',

  audio_channel: 'Аудиоканал',
  original_floor: 'Оригинальный звук',
  interpreting_live: 'Синхронный перевод',
  captions: 'Субтитры',
  captions_on: 'Субтитры включены',
  captions_off: 'Субтитры выключены',

  replay: 'ЗАПИСЬ',

  companion_mode: 'Звук переведён на телефон (Companion Mode)',
  companion_mode_desc: 'Слайды остаются здесь, а звук идёт с телефона',
  return_sound_here: 'Вернуть звук сюда',

  handoff_button: 'Продолжить на телефоне',
  handoff_title: 'Продолжите на телефоне',
  handoff_desc: 'Наведите на код камеру телефона. Он сработает только один раз.',
  handoff_expires_prefix: 'Код истекает через',
  handoff_refresh: 'Получить новый код',
  handoff_close: 'Закрыть',

  waiting_for_host: 'Ждём ведущего…',
  waiting_slide: 'Ждём слайд…',

  speaker_camera_off: 'Аудиотрансляция спикера',
  speaker_badge: 'Спикер',
};

/**
 * Written in Latin script and served to readers of Cyrillic as well: the test expects `sr_Cyrl` to
 * give "UŽIVO".
 */
const serbian: Record<LabelKey, string> = {
  connecting: 'POVEZIVANJE',
  live: 'UŽIVO',
  ended: 'ZAVRŠENO',

  unmute: 'Uključi zvuk i prevod',
  unmute_hint: 'Pregledač pušta zvuk tek kada dodirnete dugme',
  leave: 'Izađi',

  chat_tab: 'Ćaskanje',
  qa_tab: 'Pitanja (Q&A)',
  chat_placeholder: 'Napišite poruku…',
  ask_question: 'Postavite pitanje govorniku…',
  submit: 'Pošalji',
  empty_chat: 'Još nema poruka',
  empty_qa: 'Još nema pitanja',
  pinned_question: 'Zakačeno pitanje',
  question_sent_moderation: 'Pitanje je poslato. Pojaviće se kada bude odobreno.',

  vote: 'Glasaj',
  quiz_answered: 'Odgovor je primljen',
  word_cloud_placeholder: 'Unesite reč…',
  giveaway_enter: 'Učestvuj u nagradnoj igri',
  giveaway_won: 'Osvojili ste nagradu!',
  one_tap_buy: 'Kupi jednim dodirom',

  audio_channel: 'Audio kanal',
  original_floor: 'Originalni zvuk',
  interpreting_live: 'Simultani prevod',
  captions: 'Titlovi',
  captions_on: 'Titlovi su uključeni',
  captions_off: 'Titlovi su isključeni',

  replay: 'SNIMAK',

  companion_mode: 'Zvuk je prebačen na telefon (Companion Mode)',
  companion_mode_desc: 'Slajdovi ostaju ovde, a zvuk se čuje na telefonu',
  return_sound_here: 'Vrati zvuk ovamo',

  handoff_button: 'Nastavi na telefonu',
  handoff_title: 'Nastavite na telefonu',
  handoff_desc: 'Skenirajte kod kamerom telefona. Važi samo jednom.',
  handoff_expires_prefix: 'Kod ističe za',
  handoff_refresh: 'Zatraži novi kod',
  handoff_close: 'Zatvori',

  waiting_for_host: 'Čekamo voditelja…',
  waiting_slide: 'Čekamo slajd…',

  speaker_camera_off: 'Audio prenos govornika',
  speaker_badge: 'Govornik',
};

/** The texts of a viewer's stage page. */
export const zWebinarStageLabels = z.object(fields(Object.keys(english) as LabelKey[], text()));
/**
 * Read-only because the lookup hands out the module's own objects and not copies. A write by one
 * caller would change the labels for every later caller in the same process. The guard exists only
 * at compile time, as nothing freezes the objects.
 */
export type WebinarStageLabels = Readonly<z.infer<typeof zWebinarStageLabels>>;

/** The built-in labels for a language tag. Languages without a set of their own get the one their readers know best. */
export function getDefaultWebinarStageLabels(tag?: string | null): WebinarStageLabels {
  // The cases compare normalized tags, so variants in region or letter case need no entries of
  // their own: `ru-RU` and `KK` both end at the Russian set.
  switch (normalizeWebinarLocale(tag)) {
    case 'ru':
    case 'ky':
    case 'kk':
      return russian;
    // The form with the script is the one to match here, since the switch sees the normalizer's
    // result and not the caller's tag.
    case 'sr-Latn':
      return serbian;
    // Takes a missing tag as well as a language without a set, so the function has no empty
    // result: both `undefined` and `uz` give "LIVE".
    default:
      return english;
  }
}
