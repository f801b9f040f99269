// English and Russian count in words. The Russian ones are in the accusative: "я задам одну тысячу вопросов".
import { languageOf } from '../locales.ts';

/** A noun as it follows 1, as it follows 2 to 4, and as it follows 5. */
export type NounForms = readonly [one: string, few: string, many: string];

const MAX_COUNT = 2_147_483_647;

/** Throws for what no reply can count: anything but a whole number from 1 to 2^31 − 1. */
export function requireCount(count: number): void {
  if (!Number.isInteger(count) || count < 1 || count > MAX_COUNT) throw new Error('survey_service_template_invalid');
}

export function russianForm(count: number, [one, few, many]: NounForms): string {
  if (count % 100 >= 11 && count % 100 <= 14) return many;
  if (count % 10 === 1) return one;
  return count % 10 >= 2 && count % 10 <= 4 ? few : many;
}

// Each word stands at the place of its value, and an empty one is not spoken.
// biome-ignore format: ten to a line
const english = {
  units: [
    '', 'one', 'two', 'three', 'four', 'five', 'six', 'seven', 'eight', 'nine',
    'ten', 'eleven', 'twelve', 'thirteen', 'fourteen', 'fifteen', 'sixteen', 'seventeen', 'eighteen', 'nineteen',
  ],
  tens: ['', '', 'twenty', 'thirty', 'forty', 'fifty', 'sixty', 'seventy', 'eighty', 'ninety'],
  scales: ['', 'thousand', 'million', 'billion'],
} as const;

// biome-ignore format: the words of a kind stay together
const russian = {
  units: [
    '', 'один', 'два', 'три', 'четыре', 'пять', 'шесть', 'семь', 'восемь', 'девять',
    'десять', 'одиннадцать', 'двенадцать', 'тринадцать', 'четырнадцать',
    'пятнадцать', 'шестнадцать', 'семнадцать', 'восемнадцать', 'девятнадцать',
  ],
  feminineUnits: ['', 'одну', 'две'],
  tens: ['', '', 'двадцать', 'тридцать', 'сорок', 'пятьдесят', 'шестьдесят', 'семьдесят', 'восемьдесят', 'девяносто'],
  hundreds: ['', 'сто', 'двести', 'триста', 'четыреста', 'пятьсот', 'шестьсот', 'семьсот', 'восемьсот', 'девятьсот'],
  scales: [
    ['', '', ''],
    ['тысячу', 'тысячи', 'тысяч'],
    ['миллион', 'миллиона', 'миллионов'],
    ['миллиард', 'миллиарда', 'миллиардов'],
  ],
} as const;

/** The groups of three digits, from billions down to units, each as its power of a thousand. */
const scales = [3, 2, 1, 0] as const;
type Scale = (typeof scales)[number];
const THOUSANDS = 1;
const UNITS = 0;

/** The teens have words of their own, so they count as units. */
function placesOf(group: number) {
  const rest = group % 100;
  return { hundreds: Math.floor(group / 100), tens: Math.floor(rest / 10), units: rest < 20 ? rest : rest % 10 };
}

function englishWords(group: number, scale: Scale) {
  const { hundreds, tens, units } = placesOf(group);
  const hundred = hundreds > 0 ? `${english.units[hundreds]} hundred` : '';
  return [hundred, english.tens[tens], english.units[units], english.scales[scale]];
}

function russianWords(group: number, scale: Scale, feminine: boolean) {
  const { hundreds, tens, units } = placesOf(group);
  // "Тысяча" is a feminine noun itself, whatever is counted.
  const isFeminine = scale === THOUSANDS || (scale === UNITS && feminine);
  const unit = (isFeminine && russian.feminineUnits[units]) || russian.units[units];
  return [russian.hundreds[hundreds], russian.tens[tens], unit, russianForm(group, russian.scales[scale])];
}

/** A count in English or Russian words, in any other language in digits. `feminine` is said of the counted noun. */
export function surveyServiceNumber(count: number, locale: string, feminine = false): string {
  requireCount(count);
  const language = languageOf(locale.toLowerCase());
  if (language !== 'en' && language !== 'ru') return String(count);

  const words = scales.flatMap((scale) => {
    const group = Math.floor(count / 1000 ** scale) % 1000;
    if (group === 0) return [];
    return language === 'en' ? englishWords(group, scale) : russianWords(group, scale, feminine);
  });
  return words.filter(Boolean).join(' ');
}
