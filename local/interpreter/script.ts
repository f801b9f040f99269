/*
 * Holds a fixed talk, sentence by sentence in ten languages, and finds which sentence and language
 * a given text belongs to. The tuple of language codes drives everything: the types derive from
 * it, so a sentence that lacks a translation does not compile, and both lookups walk it. A text is
 * compared by its letters alone, against one sentence in each language before the next sentence
 * has its turn. A language outside the tuple yields undefined, and so does text that matches no
 * whole sentence.
 */
import type { WebinarLang } from '@tallora/contracts/base-calls/languages';

/**
 * The const assertion keeps the literal codes, from which ScriptLang is made, while satisfies
 * checks them against WebinarLang without widening them to it. A code added here makes the
 * sentences below incomplete until they are translated.
 */
const languages = ['en', 'de', 'es', 'fr', 'it', 'pt', 'ru', 'sr-Latn', 'tr', 'ar'] as const satisfies WebinarLang[];
export type ScriptLang = (typeof languages)[number];
export type Sentence = Readonly<Record<ScriptLang, string>>;

/**
 * Narrows a plain string by exact comparison: 'de' gives 'de', but 'DE', 'de-AT', 'sr', null and
 * undefined all give undefined.
 */
export const scriptLangOf = (language: string | null | undefined): ScriptLang | undefined =>
  languages.find((known) => known === language);

/** What is said in a room, whoever speaks: nothing here listens to what people really say. */
export const script: readonly Sentence[] = [
  {
    en: 'Good morning, and welcome to our workshop.',
    de: 'Guten Morgen und willkommen zu unserem Workshop.',
    es: 'Buenos días y bienvenidos a nuestro taller.',
    fr: 'Bonjour et bienvenue à notre atelier.',
    it: 'Buongiorno e benvenuti al nostro laboratorio.',
    pt: 'Bom dia e bem-vindos à nossa oficina.',
    ru: 'Доброе утро, добро пожаловать на наш семинар.',
    'sr-Latn': 'Dobro jutro i dobro došli na našu radionicu.',
    tr: 'Günaydın, atölyemize hoş geldiniz.',
    ar: 'صباح الخير وأهلاً بكم في ورشتنا.',
  },
  {
    en: 'Today we are talking about small steps that make a big difference.',
    de: 'Heute sprechen wir über kleine Schritte, die viel bewirken.',
    es: 'Hoy hablamos de pequeños pasos que marcan una gran diferencia.',
    fr: 'Aujourd’hui, nous parlons des petits pas qui changent beaucoup de choses.',
    it: 'Oggi parliamo di piccoli passi che fanno una grande differenza.',
    pt: 'Hoje falamos de pequenos passos que fazem uma grande diferença.',
    ru: 'Сегодня мы говорим о маленьких шагах, которые многое меняют.',
    'sr-Latn': 'Danas govorimo o malim koracima koji prave veliku razliku.',
    tr: 'Bugün büyük fark yaratan küçük adımlardan söz ediyoruz.',
    ar: 'نتحدث اليوم عن خطوات صغيرة تُحدث فرقاً كبيراً.',
  },
  {
    en: 'Write down one thing that you want to finish this week.',
    de: 'Schreiben Sie eine Sache auf, die Sie diese Woche abschließen möchten.',
    es: 'Anoten una cosa que quieran terminar esta semana.',
    fr: 'Notez une chose que vous voulez terminer cette semaine.',
    it: 'Scrivete una cosa che volete finire questa settimana.',
    pt: 'Anotem uma coisa que queiram terminar esta semana.',
    ru: 'Запишите одно дело, которое вы хотите закончить на этой неделе.',
    'sr-Latn': 'Zapišite jednu stvar koju želite da završite ove nedelje.',
    tr: 'Bu hafta bitirmek istediğiniz bir şeyi yazın.',
    ar: 'اكتبوا شيئاً واحداً تريدون إنجازه هذا الأسبوع.',
  },
  {
    en: 'Then tell the person next to you why it matters.',
    de: 'Erzählen Sie dann der Person neben Ihnen, warum es wichtig ist.',
    es: 'Después, cuenten a la persona de al lado por qué es importante.',
    fr: 'Expliquez ensuite à la personne à côté de vous pourquoi c’est important.',
    it: 'Poi raccontate alla persona accanto a voi perché è importante.',
    pt: 'Depois, contem à pessoa ao lado por que isso é importante.',
    ru: 'Затем расскажите соседу, почему это важно.',
    'sr-Latn': 'Zatim recite osobi pored vas zašto je to važno.',
    tr: 'Sonra yanınızdaki kişiye bunun neden önemli olduğunu anlatın.',
    ar: 'ثم أخبروا من يجلس بجانبكم لماذا هذا مهم.',
  },
  {
    en: 'You can ask questions at any time, in your own language.',
    de: 'Sie können jederzeit Fragen stellen, in Ihrer eigenen Sprache.',
    es: 'Pueden hacer preguntas en cualquier momento, en su propio idioma.',
    fr: 'Vous pouvez poser des questions à tout moment, dans votre langue.',
    it: 'Potete fare domande in qualsiasi momento, nella vostra lingua.',
    pt: 'Podem fazer perguntas a qualquer momento, na sua própria língua.',
    ru: 'Вы можете задавать вопросы в любое время на своём языке.',
    'sr-Latn': 'Možete postavljati pitanja u svakom trenutku, na svom jeziku.',
    tr: 'İstediğiniz zaman kendi dilinizde soru sorabilirsiniz.',
    ar: 'يمكنكم طرح الأسئلة في أي وقت وبلغتكم.',
  },
  {
    en: 'Thank you for listening. We continue after a short break.',
    de: 'Danke fürs Zuhören. Nach einer kurzen Pause geht es weiter.',
    es: 'Gracias por escuchar. Continuamos después de una breve pausa.',
    fr: 'Merci de votre attention. Nous reprenons après une courte pause.',
    it: 'Grazie per l’ascolto. Riprendiamo dopo una breve pausa.',
    pt: 'Obrigado por ouvirem. Continuamos depois de uma breve pausa.',
    ru: 'Спасибо за внимание. Продолжим после короткого перерыва.',
    'sr-Latn': 'Hvala na pažnji. Nastavljamo posle kratke pauze.',
    tr: 'Dinlediğiniz için teşekkürler. Kısa bir aradan sonra devam ediyoruz.',
    ar: 'شكراً لإصغائكم. نواصل بعد استراحة قصيرة.',
  },
];

/**
 * Reduces text to its lower-case letters: 'Good morning, and' becomes 'goodmorningand', so spaces
 * and digits do not count either. Lower-casing has to come first, because 'İ' turns into 'i' and a
 * combining dot, which is no letter and is then dropped. Arabic vowel signs are dropped in the
 * same way, so a sentence is found with or without them.
 */
const wordsOf = (text: string) => text.toLowerCase().replace(/\P{L}/gu, '');

/** The sentence of the script that somebody has written, whatever his capitals and punctuation, and its language. */
export function findInScript(text: string): { sentence: Sentence; lang: ScriptLang } | undefined {
  // Text without a letter becomes the empty string, which equals no sentence, as they all contain
  // letters.
  const words = wordsOf(text);
  for (const sentence of script) {
    // The whole sentence has to match, not a part of it. Should two languages ever read the same,
    // the one earlier in the tuple wins.
    const lang = languages.find((one) => wordsOf(sentence[one]) === words);
    if (lang) return { sentence, lang };
  }
  return undefined;
}
