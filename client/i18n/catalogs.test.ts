/*
 * Holds the texts of each translated language to English and to a set of rules for that language.
 * The catalogues are loaded at the top level of the module, before the suites are set up, and each
 * is flattened into a map from "namespace.key" to text. One suite per language then reads that
 * map, its rules and the English map, and changes none of them. Most checks gather the keys or
 * texts that match some condition and compare them with an expected list, so a failure names the
 * entries at fault. Expected lists are mostly exact: a key too many fails just as a key too few
 * does.
 */
import { type WebinarLang, webinarLangCodes } from '@tallora/contracts/base-calls/languages';
import { describe, expect, test } from 'vitest';
import type { TextKey } from '../core/language/translate';
import { shortLinkHost } from '../core/links/product-hosts';
import { catalogueLoaders } from './catalogs';
import type { Catalogue } from './en';
import { en } from './en';

/** What a language may and must do; the checks below hold for all. A new language is one more of these. */
type Rules = {
  /** Letters and punctuation, written as inside the brackets of a regular expression. */
  readonly characters: string;
  /** Foreign words that a language in another script keeps in Latin letters. */
  readonly latinWords?: readonly string[];
  /** Texts that read the same in English, besides the name of the app. */
  readonly sameAsEnglish: readonly TextKey[];
  /** What can end a sentence: "." and "!" unless told otherwise, nothing where sentences end without a sign. */
  readonly sentenceEnds?: string;
  /** Labels whose last word is shortened with a full stop. */
  readonly shortened?: readonly TextKey[];
  /** Signs that stand in these texts and in no other. */
  readonly signs?: Readonly<Record<string, readonly TextKey[]>>;
  /** What a text must hold: a unit at its number, a number at its place, a pronoun. */
  readonly holds: Partial<Readonly<Record<TextKey, RegExp>>>;
  /** Words of the wrong form of address, and second names for things that have one. */
  readonly avoids: readonly string[];
};

/**
 * The texts where German and Indonesian write "&"; Dutch takes the same list without
 * 'home.languageLabel'. The sign check compares exact sets, so a key added here must have the sign
 * in all three languages, and a text that swaps "&" for a word must leave the list or be filtered
 * out for its language.
 */
const ampersandKeys: readonly TextKey[] = [
  'app.tagline',
  'home.languageLabel',
  'home.hostSignInButton',
  'room.acceptStage',
  'room.sheetTitle',
  'outcomes.title',
];

/**
 * The fields of one language lean on each other. A sign must be in "characters" to be allowed at
 * all, and "signs" then pins it to certain keys: in Italian both apostrophes are allowed, but each
 * only in its own texts. "characters" is pasted into a regular expression as it stands, so a
 * hyphen between two characters makes a range and a "]" would close the brackets early. Words in
 * "avoids" must be single and in lower case, because texts are lowered and cut into words before
 * they are compared.
 */
const languages: Partial<Record<WebinarLang, Rules>> = {
  de: {
    characters: 'a-zA-ZäöüßÄÖÜ.,&',
    sameAsEnglish: [
      'common.original',
      'common.live',
      'room.showOriginal',
      'room.routeBluetooth',
      'room.routeHeadset',
      'room.tabAudio',
      'room.listeningIn',
      'room.speakingListeningPair',
      'room.hostBadge',
    ],
    shortened: ['schedule.durationMin'],
    signs: { '&': ampersandKeys },
    holds: {
      'home.hostResendIn': /\{seconds\}s/,
      'home.hostCodePlaceholder': /6/,
      'schedule.durationMin': /^\{minutes\} Min\.$/,
      'schedule.remind15m': /15 Min\./,
      'room.admitNotice': /^\{count\}/,
      'room.youBadge': /^Sie$/,
    },
    avoids: ['du', 'dich', 'dir', 'dein', 'deine', 'deinen', 'session', 'besprechung', 'lobby', 'anruf'],
  },
  ar: {
    // Letters, and the few vowel marks that a reader needs.
    characters: '\u0621-\u063a\u0641-\u064b\u064d\u064f\u0650،.←\u2066\u2069',
    latinWords: ['QR'],
    sameAsEnglish: [],
    signs: {
      '،': ['home.subtitle'],
      '\u2066': ['home.codeFormatHint'],
      '\u2069': ['home.codeFormatHint'],
      '←': ['schedule.openSummary'],
      '→': [],
      '·': [
        'schedule.movedFromDate',
        'room.translateButtonOn',
        'room.listeningIn',
        'room.liveStatus',
        'room.inCallStatus',
        'room.speakingListeningPair',
      ],
    },
    holds: {
      'home.codePlaceholder': /^k7m-9p2/,
      'home.codeFormatHint': /\u2066k7m-9p2\u2069.*\u2066[^\u2069]+\/m\/…\u2069/,
      'home.hostResendIn': /\{seconds\} ث$/,
      'home.hostCodePlaceholder': /6/,
      'schedule.durationMin': /^\{minutes\} د$/,
      'schedule.openSummary': /^← /,
      'room.admitNotice': /^\{count\}/,
      'room.youBadge': /^أنت$/,
    },
    avoids: ['أنتم', 'لقاء', 'حصة'],
  },
  cs: {
    characters: 'a-zA-ZáčďéěíňóřšťúůýžÁČĎÉĚÍŇÓŘŠŤÚŮÝŽ.,',
    sameAsEnglish: ['schedule.durationMin', 'room.routeBluetooth', 'room.speakingListeningPair'],
    shortened: ['room.micOn', 'room.micOff', 'room.camOn', 'room.camOff'],
    holds: {
      'home.hostResendIn': /\{seconds\}s/,
      'home.hostCodePlaceholder': /e-mail/,
      'schedule.remind15m': /15m/,
      'room.admitNotice': /: \{count\}$/,
      'room.youBadge': /^Vy$/,
    },
    avoids: ['ty', 'tě', 'tebe', 'tvůj', 'tvoje', 'tvé', 'link', 'meeting', 'relace', 'lekce', 'lobby', 'audio'],
  },
  it: {
    characters: "a-zA-Zàèù.,’'",
    sameAsEnglish: [
      'home.hostPasswordPlaceholder',
      'schedule.durationMin',
      'room.routeBluetooth',
      'room.tabAudio',
      'room.listeningIn',
      'room.speakingListeningPair',
    ],
    signs: {
      '’': [
        'home.qrPermissionDenied',
        'home.waitingTitle',
        'home.waitingBody',
        'home.waitingDenied',
        'home.waitingLocked',
        'home.waitingRoomToggle',
        'home.hostAuthError',
        'home.hostCodeInvalid',
      ],
      "'": [
        'room.invitedTitle',
        'room.earToggleDesc',
        'room.waitingRoomTitle',
        'room.admitNotice',
        'room.waitingToggleLabel',
        'outcomes.actionStepTitle',
      ],
    },
    holds: {
      'home.hostResendIn': /\{seconds\}s$/,
      'home.hostCodePlaceholder': /6/,
      'schedule.remind15m': /15m/,
      'schedule.calendarGoogle': /Google Calendar$/,
      'room.nudgeBanner': /\{speakerLang\}\. .*\{myLang\}$/,
      'room.micOn': /^Mic\. /,
      'room.micOff': /^Mic\. /,
      'room.camOn': /^Cam\. /,
      'room.camOff': /^Cam\. /,
      'room.admitNotice': /^\{count\}/,
      'room.youBadge': /^Tu$/,
    },
    avoids: ['lei', 'suo', 'sua', 'inserisca', 'host', 'meeting', 'incontro', 'evento', 'stanza', 'collegamento'],
  },
  hu: {
    characters: 'a-zA-ZáéíóöőúüűÉÍÖÚÜ.,',
    sameAsEnglish: ['room.routeBluetooth', 'room.speakingListeningPair'],
    // A language or a name takes no ending: a noun after it does, or a colon goes before it.
    holds: {
      'home.hostCodeSentHint': /a\(z\) \{email\} címre/,
      'home.hostResendIn': /\{seconds\} mp /,
      'home.hostCodePlaceholder': /6/,
      'schedule.sessionLabel': /^\{number\}\. /,
      'schedule.durationMin': /^\{minutes\} perc$/,
      'schedule.remind15m': /15p/,
      'schedule.reminderBody': /: \{brand\}$/,
      'schedule.movedFromDate': /: \{date\}$/,
      'room.chatPlaceholder': / \(\{lang\}\)…$/,
      'room.translatedFrom': /: \{lang\}$/,
      'room.nudgeBanner': /: \{speakerLang\}\. .*\{myLang\} \S/,
      'room.earToggleDesc': /\{lang\} nyelv/,
      'room.admitNotice': /^\{count\} fő /,
      'room.youBadge': /^Ön$/,
      'outcomes.sessionPicker': /^\{number\}\. /,
    },
    avoids: ['te', 'neked', 'add', 'házigazda', 'szoba', 'értekezlet', 'foglalkozás', 'hivatkozás'],
  },
  id: {
    characters: 'a-zA-Z.,&',
    sameAsEnglish: [
      'room.routeSpeaker',
      'room.routeEarpiece',
      'room.routeBluetooth',
      'room.routeHeadset',
      'room.routeUnknown',
      'room.tabAudio',
      'room.listeningIn',
      'room.speakingListeningPair',
      'room.hostBadge',
    ],
    signs: { '&': ampersandKeys },
    holds: {
      'home.subtitle': /1 ketukan/,
      'home.hostResendIn': /\{seconds\}d$/,
      'home.hostCodePlaceholder': /6/,
      'schedule.durationMin': /^\{minutes\} mnt$/,
      'schedule.remind15m': /15m/,
      'room.nudgeBanner': /\{speakerLang\}\. .*\{myLang\}$/,
      'room.admitNotice': /^\{count\}/,
      'room.youBadge': /^Anda$/,
    },
    avoids: ['kamu', 'kalian', 'link', 'meeting', 'pertemuan', 'chat', 'acara', 'penyelenggara'],
  },
  ja: {
    characters: 'ぁ-ゖァ-ヺー一-鿿。、＆（）',
    latinWords: ['QR', 'URL', 'Bluetooth'],
    sameAsEnglish: ['room.routeBluetooth', 'room.speakingListeningPair'],
    sentenceEnds: '。',
    signs: {
      '、': ['home.subtitle', 'home.qrPermissionDenied', 'outcomes.inviteBody'],
      '＆': ['app.tagline'],
      '（': ['outcomes.notePlaceholder'],
      '）': ['outcomes.notePlaceholder'],
    },
    // Names and foreign words stand apart from the text, numbers touch what they count.
    holds: {
      'home.subtitle': /1タップ/,
      'home.codeFormatHint': /^例: k7m-9p2 \S+ \S+\/m\/… の/,
      'home.hostCodeSentHint': /^\{email\} /,
      'home.hostResendIn': /^\{seconds\}秒/,
      'home.hostCodePlaceholder': /6桁/,
      'schedule.sessionLabel': /^第 \{number\} 回$/,
      'schedule.durationMin': /^\{minutes\} 分$/,
      'schedule.remind15m': /15分/,
      'schedule.reminderBody': /^\{brand\} .*15分/,
      'schedule.movedFromDate': / \{date\} \S/,
      'schedule.calendarCopyUrl': / URL /,
      'room.chatPlaceholder': /^\{lang\} /,
      'room.translatedFrom': /^\{lang\} /,
      'room.nudgeBanner': / \{speakerLang\} \S+。\S+ \{myLang\} /,
      'room.earToggleDesc': / \{lang\} /,
      'room.liveStatus': /\{count\}人/,
      'room.inCallStatus': /\{count\}人/,
      'room.admitNotice': /\S\{count\}人/,
      'outcomes.sessionPicker': /^第 \{number\} 回$/,
      'outcomes.invitedCount': / \{count\} 人/,
    },
    avoids: [],
  },
  hi: {
    // The dot below a letter is a mark of its own.
    characters: '\u0901-\u0939\u093c\u093e-\u094d।.,',
    latinWords: ['QR', 'URL'],
    sameAsEnglish: ['room.speakingListeningPair'],
    sentenceEnds: '।',
    signs: {
      '.': ['home.codeFormatHint', 'home.hostResendIn', 'schedule.calendarOpenBrowser'],
      '\u0901': ['room.spokenLangTitle', 'room.reactionsButton', 'outcomes.emptyBody'],
    },
    holds: {
      'home.hostCodeSentHint': /^\{email\} /,
      'home.hostResendIn': /^\{seconds\} सेकं\. /,
      'home.hostCodePlaceholder': /6/,
      'schedule.durationMin': /^\{minutes\} मिनट$/,
      'schedule.remind15m': /15 मिनट/,
      'schedule.reminderBody': /^\{brand\} /,
      'schedule.movedFromDate': / \{date\} /,
      'room.chatPlaceholder': /^\{lang\} /,
      'room.translatedFrom': /^\{lang\} /,
      'room.nudgeBanner': / \{speakerLang\} .*। \{myLang\} /,
      'room.admitNotice': /: \{count\}$/,
      'room.youBadge': /^आप$/,
      'outcomes.invitedCount': / \{count\} /,
    },
    avoids: ['तुम', 'तुम्हारा', 'तुम्हारी', 'करो', 'डालो', 'सेशन', 'प्रोग्राम', 'बैठक', 'कक्ष', 'स्टेज', 'सहेजें'],
  },
  es: {
    characters: 'a-zA-ZáéíñóúüÁÉÍÑÓÚÜ.,¡!',
    sameAsEnglish: [
      'common.original',
      'schedule.durationMin',
      'room.showOriginal',
      'room.routeBluetooth',
      'room.tabAudio',
      'room.listeningIn',
      'room.speakingListeningPair',
    ],
    signs: { '¡': ['room.chatEmpty'], '!': ['room.chatEmpty'] },
    holds: {
      'home.hostResendIn': /\{seconds\}s/,
      'home.hostCodePlaceholder': /6/,
      'schedule.remind15m': /15m/,
      'schedule.calendarGoogle': /Google Calendar/,
      'room.micOn': /\. /,
      'room.micOff': /\. /,
      'room.camOn': /\. /,
      'room.camOff': /\. /,
      'room.admitNotice': /^\{count\}/,
      'room.youBadge': /^Tú$/,
    },
    avoids: ['usted', 'ustedes', 'introduzca', 'directo', 'link', 'email', 'junta'],
  },
  fr: {
    characters: "a-zA-ZàâçèéêëîïôùûüœÀÂÇÈÉÊËÎÏÔÙÛÜŒ.,’'",
    sameAsEnglish: [
      'common.original',
      'schedule.durationMin',
      'room.showOriginal',
      'room.routeBluetooth',
      'room.tabAudio',
      'room.listeningIn',
      'room.speakingListeningPair',
      'room.participantsTitle',
    ],
    signs: {
      '’': [
        'home.qrPermissionDenied',
        'home.waitingTitle',
        'home.waitingBody',
        'home.waitingDenied',
        'home.waitingLocked',
        'home.clipboardEmpty',
        'home.waitingRoomToggle',
        'schedule.liveJoinUnavailable',
        'schedule.calendarCopyUrl',
        'outcomes.syncPendingError',
        'outcomes.retrySyncButton',
      ],
      "'": [
        'schedule.timezonePrefix',
        'room.invitedTitle',
        'room.chatEmpty',
        'room.nudgeBanner',
        'room.earToggleTitle',
        'room.earToggleDesc',
        'room.waitingRoomTitle',
        'room.admitNotice',
        'room.waitingToggleLabel',
        'outcomes.checkinButton',
      ],
      ':': ['home.codeFormatHint', 'home.detectedMeeting'],
    },
    holds: {
      'home.codeFormatHint': / : /,
      'home.detectedMeeting': / : /,
      'home.hostResendIn': /\{seconds\}s/,
      'home.hostCodePlaceholder': /6/,
      'schedule.remind15m': /15m/,
      'room.admitNotice': /^\{count\}/,
      'room.youBadge': /^Vous$/,
    },
    avoids: ['tu', 'te', 'toi', 'ton', 'ta', 'tes', 'session', 'email', 'horaire'],
  },
  nl: {
    characters: "a-zA-Zë.,&'",
    sameAsEnglish: [
      'common.live',
      'schedule.durationMin',
      'room.chatTitle',
      'room.routeBluetooth',
      'room.routeHeadset',
      'room.tabAudio',
      'room.listeningIn',
      'room.speakingListeningPair',
      'room.hostBadge',
    ],
    signs: {
      '&': ampersandKeys.filter((key) => key !== 'home.languageLabel'),
      "'": ['app.tagline'],
      ë: [
        'home.copyLinkButton',
        'schedule.calendarCopyUrl',
        'room.endedTitle',
        'room.sessionEndedTitle',
        'outcomes.copyLinkButton',
      ],
      // The app says "je", and "uw" only about the user's connection and links.
      ' je ': [
        'home.subtitle',
        'home.errorEmptyName',
        'home.qrPermissionDenied',
        'home.waitingBody',
        'home.waitingDenied',
        'home.hostAuthHint',
        'home.hostAuthError',
        'home.hostCodeInvalid',
        'room.invitedTitle',
        'outcomes.inviteTitle',
        'outcomes.inviteBody',
      ],
      Jouw: ['common.selectLanguage', 'home.nameLabel', 'outcomes.actionStepTitle'],
      ' uw ': ['home.errorNetwork', 'schedule.connectionRetryError', 'room.connectErrorBody', 'outcomes.invitedCount'],
      Uw: ['home.errorInvalidPass'],
    },
    holds: {
      'home.subtitle': /\b1 /,
      'home.hostResendIn': /\{seconds\}s$/,
      'home.hostCodePlaceholder': /^6-/,
      'schedule.remind15m': /15m/,
      'room.admitNotice': /^\{count\}/,
      'room.youBadge': /^Jij$/,
    },
    avoids: ['u', 'jullie', 'kamer', 'wachtkamer', 'lobby', 'gastheer', 'kalender', 'rooster', 'webinar'],
  },
  lt: {
    characters: 'a-zA-ZąčęėįšųūžĮŠŽ.,',
    sameAsEnglish: ['schedule.durationMin', 'room.routeBluetooth', 'room.speakingListeningPair'],
    signs: {
      Jūs: [
        'common.selectLanguage',
        'home.nameLabel',
        'home.errorInvalidPass',
        'room.youBadge',
        'outcomes.actionStepTitle',
      ],
      'el. pašt': ['home.hostAuthHint', 'home.hostEmailPlaceholder', 'home.hostAuthError', 'home.hostChangeEmail'],
    },
    // A language or a name takes no ending: it stands after a colon, in brackets or behind its noun.
    holds: {
      'home.codeFormatHint': /^\p{L}+\.: /u,
      'home.hostCodeSentHint': / adresu \{email\}$/,
      'home.hostResendIn': /\{seconds\}s$/,
      'home.hostCodePlaceholder': /^6 /,
      'schedule.remind15m': /15m/,
      'schedule.reminderBody': /15 min\. .* \{brand\}$/,
      'room.chatPlaceholder': / \(\{lang\}\)…$/,
      'room.nudgeBanner': /\{speakerLang\}\. .*\{myLang\}$/,
      'room.micOn': /^Mikr\. /,
      'room.micOff': /^Mikr\. /,
      'room.camOn': /^Kam\. /,
      'room.camOff': /^Kam\. /,
      'room.admitNotice': /: \{count\}$/,
      'outcomes.invitedCount': /: \{count\}$/,
    },
    avoids: ['tu', 'tau', 'tave', 'tavo', 'posėdis', 'vedėjas', 'šeimininkas', 'linkas', 'transliacija'],
  },
  kk: {
    characters: 'а-яА-ЯәғқңөұүіӘҚӨҰІ.,',
    latinWords: ['QR', 'URL', 'Bluetooth'],
    sameAsEnglish: ['room.routeBluetooth', 'room.speakingListeningPair'],
    // A language or a name takes no ending: the noun after it does.
    holds: {
      'home.subtitle': / 1 /,
      'home.hostCodeSentHint': /^\{email\} пошта/,
      'home.hostResendIn': /^\{seconds\} с /,
      'home.hostCodePlaceholder': /^\D+$/,
      'schedule.sessionLabel': /^\{number\}-сессия$/,
      'schedule.durationMin': /^\{minutes\} мин$/,
      'schedule.remind15m': /15 мин /,
      'schedule.reminderBody': /15 минут.* \{brand\} ішінде /,
      'schedule.movedFromDate': / \{date\} күн/,
      'room.chatPlaceholder': /^\{lang\} тіл/,
      'room.translatedFrom': /^\{lang\} тіл/,
      'room.nudgeBanner': / \{speakerLang\} .*\. \{myLang\} аударма/,
      'room.earToggleDesc': / \{lang\} тіл/,
      'room.admitNotice': /: \{count\}$/,
      'room.youBadge': /^Сіз$/,
      'outcomes.sessionPicker': /^\{number\}-сессия$/,
      'outcomes.invitedCount': / \{count\} /,
    },
    avoids: ['сен', 'сенің', 'сені', 'жиналыс', 'программа', 'жүргізуші', 'ссылка', 'сеанс'],
  },
  ky: {
    characters: 'а-яА-ЯңөүӨҮ.,',
    latinWords: ['QR', 'Bluetooth'],
    sameAsEnglish: ['room.routeBluetooth', 'room.speakingListeningPair'],
    // A language or a name takes no ending: the noun after it does.
    holds: {
      'home.subtitle': / 1 /,
      'home.hostCodeSentHint': /^\{email\} дарег/,
      'home.hostResendIn': /^\{seconds\} сек /,
      'home.hostCodePlaceholder': /^\D+$/,
      'schedule.sessionLabel': /^\{number\}-сессия$/,
      'schedule.durationMin': /^\{minutes\} мүн$/,
      'schedule.remind15m': /15 мүн /,
      'schedule.reminderBody': /15 мүнөт.* \{brand\} ичинде /,
      'schedule.movedFromDate': / \{date\} күн/,
      'room.chatPlaceholder': /^\{lang\} тил/,
      'room.translatedFrom': /^\{lang\} тил/,
      'room.nudgeBanner': / \{speakerLang\} .*\. \{myLang\} котормо/,
      'room.earToggleDesc': / \{lang\} тил/,
      'room.admitNotice': /: \{count\}$/,
      'room.youBadge': /^Сиз$/,
      'outcomes.sessionPicker': /^\{number\}-сессия$/,
      'outcomes.invitedCount': / \{count\} /,
    },
    avoids: ['сен', 'сенин', 'сени', 'чогулуш', 'ссылка', 'сеанс', 'график'],
  },
  ko: {
    characters: '가-힣.,',
    latinWords: ['QR', 'URL'],
    sameAsEnglish: ['room.speakingListeningPair'],
    // Particles, units and counters touch what they belong to.
    holds: {
      'home.subtitle': / 한 번/,
      'home.hostCodeSentHint': /^\{email\}\(으\)로 /,
      'home.hostResendIn': /^\{seconds\}초 /,
      'home.hostCodePlaceholder': /^6자리 /,
      'schedule.sessionLabel': / \{number\}$/,
      'schedule.durationMin': /^\{minutes\}분$/,
      'schedule.remind15m': /15분/,
      'schedule.reminderBody': /15분 .*\{brand\}에서 /,
      'schedule.movedFromDate': / \{date\}에서 /,
      'room.chatPlaceholder': /^\{lang\} /,
      'room.translatedFrom': /^\{lang\}에서 /,
      'room.nudgeBanner': / \{speakerLang\}로 .* \{myLang\} /,
      'room.earToggleDesc': / \{lang\}로 /,
      'room.liveStatus': / \{count\}명 /,
      'room.inCallStatus': / \{count\}명 /,
      'room.spokenLangPickerHint': /27개/,
      'room.admitNotice': / \{count\}명$/,
      'room.youBadge': /^나$/,
      'outcomes.sessionPicker': / \{number\}$/,
      'outcomes.invitedCount': / \{count\}명 /,
    },
    avoids: ['당신', '당신의', '당신을', '귀하', '귀하의', '너', '미팅', '진행자', '로비'],
  },
};

/** Texts that stand side by side or take turns at one place: a line copied twice makes two of them equal. */
const choices: readonly (readonly TextKey[])[] = [
  ['tabs.home', 'tabs.schedule', 'tabs.outcomes'],
  ['common.cancel', 'common.close', 'common.save', 'common.retry'],
  ['common.live', 'common.upcoming', 'common.completed'],
  ['home.waitingTitle', 'home.deniedTitle', 'home.lockedTitle'],
  ['home.detectedProgram', 'home.detectedWebinar'],
  ['schedule.filterUpcoming', 'schedule.filterPast'],
  ['schedule.remind15m', 'schedule.reminded15m', 'schedule.startingSoon'],
  ['schedule.calendarOpenBrowser', 'schedule.calendarGoogle', 'schedule.calendarCopyUrl'],
  ['room.raiseHand', 'room.handRaised'],
  ['room.routeSpeaker', 'room.routeEarpiece', 'room.routeBluetooth', 'room.routeHeadset', 'room.routeUnknown'],
  ['room.tabVoice', 'room.tabCaptions', 'room.tabAudio'],
  ['room.captionsToggleTitle', 'room.captionsOff'],
  ['room.volumeLabel', 'room.originalVolumeLabel'],
  ['room.micOn', 'room.micOff', 'room.camOn', 'room.camOff'],
  ['room.stageAudioOnly', 'room.stageCameraOn'],
  ['room.admitButton', 'room.denyButton'],
  ['room.waitingToggleLabel', 'room.lockToggleLabel'],
  ['outcomes.checkinButton', 'outcomes.checkinDone', 'outcomes.retrySyncButton'],
];

/**
 * The link as the hint shows it, with "…" in place of the code. It serves twice: the hint must
 * contain it, and the letter check takes it out whole, as its Latin letters would otherwise count
 * as foreign in a script such as Korean.
 */
const linkForm = `${shortLinkHost}/m/…`;

/**
 * Pairs and not a record, because one key may have to hold several runs, as 'home.codeFormatHint'
 * does. The runs are compared sign by sign: "15" must be in these very digits and not in those of
 * another script, and " ({count})" needs its space before the bracket.
 */
const heldEverywhere: readonly (readonly [TextKey, string])[] = [
  ['app.name', 'Tallora'],
  ['home.qrInvalid', 'Tallora'],
  ['home.codePlaceholder', 'k7m-9p2'],
  ['home.codeFormatHint', 'k7m-9p2'],
  ['home.codeFormatHint', linkForm],
  ['schedule.calendarGoogle', 'Google'],
  ['schedule.calendarOpenBrowser', '.ics'],
  ['schedule.remind15m', '15'],
  ['schedule.reminderBody', '15'],
  ['schedule.filterUpcoming', ' ({count})'],
  ['schedule.filterPast', ' ({count})'],
  ['room.spokenLangPickerHint', '27'],
  ['outcomes.syncPendingBadge', ' - '],
];

/**
 * Maps "room.youBadge" and the like to the text. The order of the entries counts, since the first
 * check of each language compares it with English.
 */
type Texts = ReadonlyMap<string, string>;

/**
 * Joins the two levels of a catalogue into one, so { room: { youBadge: 'Sie' } } becomes the entry
 * 'room.youBadge' → 'Sie'. Object.entries and Map both keep the order in which such keys were
 * written, and the check on order rests on that.
 */
const textsOf = (catalogue: Catalogue): Texts =>
  new Map(
    Object.entries(catalogue).flatMap(([namespace, texts]) =>
      Object.entries(texts).map(([key, text]): [string, string] => [`${namespace}.${key}`, text]),
    ),
  );

/**
 * The measure for all languages: its keys, their order and placeholders, its sentence ends and its
 * signs. A change to an English text can therefore make the checks of every other language fail.
 */
const english = textsOf(en);

/** The texts that a check objects to, whole, so that a failure shows what to mend. */
const textsWhere = (texts: Texts, isWanted: (text: string, key: string) => boolean) =>
  [...texts].filter(([key, text]) => isWanted(text, key)).map(([key, text]) => `${key}: ${text}`);

/**
 * Gives bare keys, for checks that compare with a list of keys. The condition receives the text
 * first and the key second, the reverse of a map entry, so that a condition on the text alone can
 * leave the key out.
 */
const keysWhere = (texts: Texts, isWanted: (text: string, key: string) => boolean) =>
  [...texts].filter(([key, text]) => isWanted(text, key)).map(([key]) => key);

/**
 * The second branch catches a brace without a partner, so a damaged placeholder shows up as a
 * difference instead of vanishing: "{count} of {max" gives "{count}" and "{". A text without
 * braces gives an empty list, as match returns null there.
 */
const placeholdersOf = (text: string) => text.match(/\{.*?\}|[{}]/g) ?? [];

/**
 * Names of placeholders are code, not words of the language: left in, "{seconds}초" would fail the
 * letter check of Korean. Only plain names are removed. Something like "{ count }" stays, and its
 * braces then count as foreign signs.
 */
const withoutPlaceholders = (text: string) => text.replace(/\{\w+\}/g, '');

/**
 * For each of the three signs, the keys whose English text has it. This is what a language must
 * match unless its own "signs" has an entry for the same sign.
 */
const signsOfEnglish = Object.fromEntries(
  ['…', '·', '→'].map((sign) => [sign, keysWhere(english, (text) => text.includes(sign))]),
);

// Compared as sets, so order is free, but a language on one side only fails. The check matters
// because the loading below passes over a code without rules in silence: its suite would just be
// absent.
test('each language that the app can load has its rules here', () => {
  expect(new Set(Object.keys(languages))).toEqual(new Set(Object.keys(catalogueLoaders)));
});

/**
 * Awaited here because describe.each needs its rows while the file is being read, before any test
 * runs. If one import fails, the whole wait is rejected and no suite is set up for any language.
 */
const loaded = await Promise.all(
  webinarLangCodes.flatMap((code) => {
    const rules = languages[code];
    const load = catalogueLoaders[code];
    // The promise sits in an array because flatMap unwraps one level of arrays: a code that lacks
    // rules or a loader adds nothing, English among them, and the others leave a promise for
    // Promise.all. The imports thus start together, and the results keep the order of
    // webinarLangCodes.
    return rules && load ? [load().then((catalogue) => ({ code, rules, texts: textsOf(catalogue) }))] : [];
  }),
);

// "$code" is filled in from the row, so each suite bears the code of its language.
describe.each(loaded)('$code', ({ rules, texts }) => {
  test('has the texts of English in the same order, with the same placeholders', () => {
    // Turns each entry into one line, such as "room.nudgeBanner {speakerLang} {myLang}". Comparing
    // the lists of lines finds a missing, extra or moved key as well as a misspelt placeholder.
    // Placeholders must also come in the order of the English text, so a translation cannot swap
    // two of them.
    const placeholders = (all: Texts) => [...all].map(([key, text]) => [key, ...placeholdersOf(text)].join(' '));
    expect(placeholders(texts)).toEqual(placeholders(english));
  });

  test('is translated, but for words that both languages share', () => {
    // Works both ways: a text equal to English must be listed, and a listed one must still be
    // equal. Whoever translates a listed text, or changes its English, has to take the key off the
    // list. Equality is exact, so a different capital or an added stop already counts as
    // translated.
    expect(new Set(keysWhere(texts, (text, key) => text === english.get(key)))).toEqual(
      new Set(['app.name', ...rules.sameAsEnglish]),
    );
  });

  test('is written in its own letters and signs, composed', () => {
    // Runs that any language may hold, removed whole before single signs are judged. They are
    // matched with their capitals: "QR" in "latinWords" does not excuse "qr".
    const shared = [linkForm, 'k7m-9p2', 'Tallora', 'Google', '.ics', ...(rules.latinWords ?? [])];
    // The last hyphen stands at the end of the brackets and so means itself, not a range; the
    // characters of the language must stay in front of it. Of digits only 0 to 9 pass, which rules
    // out the native digits of Arabic or Hindi.
    const permitted = new RegExp(`[ 0-9:()·…→${rules.characters}-]`, 'gu');
    // What is left is foreign. In Korean, "{seconds}초 QR" becomes "초 QR", then "초 ", then nothing.
    // The order matters: once single signs were gone, a shared run such as "k7m-9p2" would be in
    // pieces and no longer be found.
    const strangersIn = (text: string) =>
      shared.reduce((rest, word) => rest.replaceAll(word, ''), withoutPlaceholders(text)).replace(permitted, '');
    // The second condition finds letters typed as a base and a separate accent: "e" with U+0301
    // looks like "é" but is another string, which would break comparisons and searches. For some
    // Hindi letters, such as ड़, the composed form itself keeps the dot apart, hence U+093C among
    // the characters of Hindi.
    expect(textsWhere(texts, (text) => strangersIn(text) !== '' || text !== text.normalize('NFC'))).toEqual([]);
  });

  test('has no stray spaces, doubled stops or open colons', () => {
    // In turn: a space at either end, two spaces, a space before a closing sign, two stops, a
    // colon at the end, and "·" or "→" without its space. The colon is missing from the closing
    // signs because French puts a space before it, and the full stop because ".ics" may follow a
    // space. "…" is one character, so it does not count as two stops.
    const slip = /^ | $| {2}| [,;!?)…]|\.\.|[:：]$|\S·|·\S|\S→/;
    expect(textsWhere(texts, (text) => slip.test(text))).toEqual([]);
  });

  test('ends sentences with a stop and labels without', () => {
    // A string used as a set of signs. The "??" lets an empty "sentenceEnds" stand, where "||"
    // would put the usual signs back.
    const ends = rules.sentenceEnds ?? '.!';
    // English decides which texts are sentences: those that end in "." or "!". A question is not
    // among them. With no sign to end a sentence, nothing is expected here.
    const sentences = ends ? keysWhere(english, (text) => /[.!]$/.test(text)) : [];
    // German "{minutes} Min." is a label that ends in a stop, so its key has to be in "shortened"
    // or it would turn up here as a surplus sentence. An empty text turns up too: its last sign is
    // the empty string, which includes finds in any string.
    expect(new Set(keysWhere(texts, (text) => ends.includes(text.slice(-1))))).toEqual(
      new Set([...sentences, ...(rules.shortened ?? [])]),
    );
  });

  test('sets dots, arrows and other signs where they belong', () => {
    // An entry of the language replaces the English list for that sign and is not merged with it:
    // the empty list for "→" in Arabic demands that no text has that arrow. A sign may also be a
    // run of letters. Dutch " je " is found only with a space on both sides, not at the start of a
    // text or before a stop.
    for (const [sign, keys] of Object.entries({ ...signsOfEnglish, ...rules.signs })) {
      expect(new Set(keysWhere(texts, (text) => text.includes(sign))), sign).toEqual(new Set(keys));
    }
    // The loop above accepts "…" anywhere in a text. Where the English ends with it, the
    // translation must end with it too.
    const unfinished = keysWhere(english, (text) => text.endsWith('…'));
    expect(textsWhere(texts, (text, key) => unfinished.includes(key) && !text.endsWith('…'))).toEqual([]);
  });

  test('keeps names, codes and numbers', () => {
    // The key goes along as the message, since otherwise a failure would not tell which text was
    // meant. A key that is absent gives undefined and fails as well.
    for (const [key, run] of heldEverywhere) expect(texts.get(key), key).toContain(run);
    // Comes on top of the runs for all languages: "15" in 'schedule.remind15m' is enough for the
    // line above, but German must also have "15 Min." there. A pattern without "^" or "$" may
    // match anywhere in the text.
    for (const [key, pattern] of Object.entries(rules.holds)) expect(texts.get(key), key).toMatch(pattern);
  });

  test('keeps to one form of address and one word for one thing', () => {
    // A word is a run of letters and marks. Without the marks, Hindi words would break at their
    // vowel signs and "तुम्हारा" would never be found. Hyphens and apostrophes do divide, so
    // "e-mail" gives "e" and "mail" and does not meet "email" in the list.
    const wordsOf = (text: string) =>
      withoutPlaceholders(text)
        .toLowerCase()
        .match(/[\p{L}\p{M}]+/gu) ?? [];
    // Whole words are compared: "du" objects to "Du" but not to "durch". An inflected form is
    // missed unless it is listed itself, which is why several forms of one word stand in the
    // lists.
    expect(textsWhere(texts, (text) => wordsOf(text).some((word) => rules.avoids.includes(word)))).toEqual([]);
  });

  test('tells choices apart', () => {
    // A set drops duplicates, so it is smaller than its group as soon as two texts are equal: the
    // same text for 'room.raiseHand' and 'room.handRaised' gives 1 against 2. Whole groups are
    // reported, and the equal pair has to be looked up in them.
    const alike = choices.filter((keys) => new Set(keys.map((key) => texts.get(key))).size < keys.length);
    expect(alike).toEqual([]);
  });
});
