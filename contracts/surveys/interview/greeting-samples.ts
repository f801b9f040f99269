import { frozen, ownEntry } from '../../validation/constants.ts';
import { languageOf, type SurveyPublicLocale } from '../locales.ts';

/** The same greeting in each language, in the polite form, and worded to suit a voice and a listener of any gender. */
export const surveyVoiceSampleTexts = frozen<Record<SurveyPublicLocale, string>>({
  en: 'Hello! I will ask you a few questions. Please answer in your own words.',
  ru: 'Здравствуйте! Я задам несколько вопросов. Отвечайте своими словами.',
  es: '¡Hola! Le haré algunas preguntas. Por favor, responda con sus propias palabras.',
  vi: 'Xin chào! Tôi sẽ hỏi quý vị một vài câu. Xin vui lòng trả lời theo cách diễn đạt của mình.',
  fr: 'Bonjour\u00a0! Je vais vous poser quelques questions. Merci de répondre avec vos propres mots.',
  de: 'Guten Tag! Ich werde Ihnen ein paar Fragen stellen. Bitte antworten Sie mit Ihren eigenen Worten.',
  cs: 'Dobrý den! Položím vám několik otázek. Odpovídejte prosím vlastními slovy.',
  sk: 'Dobrý deň! Položím vám niekoľko otázok. Odpovedajte, prosím, vlastnými slovami.',
  nl: 'Goedendag! Ik ga u een paar vragen stellen. Antwoord alstublieft in uw eigen woorden.',
  ky: 'Саламатсызбы! Мен сизге бир нече суроо берем. Сураныч, өз сөзүңүз менен жооп бериңиз.',
  hi: 'नमस्ते! मुझे आपसे कुछ सवाल पूछने हैं। कृपया अपने शब्दों में जवाब दीजिए।',
  id: 'Halo! Saya akan mengajukan beberapa pertanyaan. Silakan jawab dengan kata-kata Anda sendiri.',
  uz: 'Assalomu alaykum! Men sizga bir nechta savol beraman. Iltimos, oʻz soʻzlaringiz bilan javob bering.',
  it: 'Salve! Le farò alcune domande. Per favore, risponda con parole sue.',
  lt: 'Sveiki! Užduosiu jums keletą klausimų. Prašau atsakyti savais žodžiais.',
  pl: 'Dzień dobry! Zadam kilka pytań. Proszę odpowiadać własnymi słowami.',
  hu: 'Üdvözlöm! Felteszek Önnek néhány kérdést. Kérem, válaszoljon a saját szavaival.',
  kk: 'Сәлеметсіз бе! Мен сізге бірнеше сұрақ қоямын. Өз сөзіңізбен жауап беруіңізді өтінемін.',
  tr: 'Merhaba! Size birkaç soru soracağım. Lütfen kendi cümlelerinizle yanıt verin.',
});

/** The greeting in a locale's language, or null where there is none. */
export const surveyVoiceSampleText = (locale: string): string | null =>
  ownEntry(surveyVoiceSampleTexts, languageOf(locale)) ?? null;
