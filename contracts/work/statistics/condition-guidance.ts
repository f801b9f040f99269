/*
 * Holds fixed advice, in two languages, for each condition that a statistic can be given. The
 * table is keyed by the union inferred from `statConditions`, so a condition added there fails to
 * compile here until it has an entry of its own. That link is type-only and is erased at run time:
 * nothing here checks a key that arrives as data, so a lookup needs a valid `StatCondition` first,
 * such as `zStatCondition` yields. Each entry is an array whose order is the order of work, from a
 * single step for `confusion` to six for `danger`.
 */
import { frozen } from '../../validation/constants.ts';
import type { StatCondition } from './statistics.ts';

/** One short instruction, in Russian and in English. */
export interface ConditionFormulaStep {
  /**
   * Both languages are required and share one object, so neither can have more steps than the
   * other: `danger` has six in Russian and the same six in English. The compiler checks only that
   * both strings are present. An empty one would pass, and so would a translation that no longer
   * says the same, so a change of meaning has to be made in both fields. The Russian addresses the
   * reader in the polite imperative, as in "Остановитесь", and each instruction is one sentence
   * with its full stop.
   */
  ru: string;
  /**
   * The wording can lean on earlier steps of the same condition, so moving or deleting a step may
   * leave a later one without its meaning. In `non_existence` the third step says "for it", which
   * is the small result picked in the second. In `emergency` the last step asks whether the gap
   * has narrowed, which can't be answered unless the first has measured it. The texts carry no
   * step numbers, so a step can be inserted without rewording the others, provided that such
   * references still point the right way.
   */
  en: string;
}

/** What the owner of a statistic should do in each condition, step by step. */
export const conditionFormulas = frozen<Record<StatCondition, ConditionFormulaStep[]>>({
  confusion: [
    {
      ru: 'Остановитесь и запишите, что этот показатель измеряет и от чего он зависит.',
      en: 'Pause and write down what this figure measures and what it depends on.',
    },
  ],
  treason: [
    {
      ru: 'Назовите нарушенные обязательства и обсудите их с руководителем.',
      en: 'Name the commitments that were broken and talk them over with your manager.',
    },
  ],
  enemy: [
    {
      ru: 'Прекратите действия, которые идут вразрез с целями команды.',
      en: "Stop whatever you are doing that works against the team's goals.",
    },
  ],
  doubt: [
    {
      ru: 'Сформулируйте одним предложением, в чём вы сомневаетесь.',
      en: 'Put what you are unsure about into one sentence.',
    },
    {
      ru: 'Определите, каких данных не хватает для ответа, и получите их.',
      en: 'Work out which data you lack for an answer, and get it.',
    },
    {
      ru: 'Попросите коллегу проверить ваши выводы.',
      en: 'Ask a colleague to check your conclusions.',
    },
    {
      ru: 'Назначьте срок и к этому дню выберите, как действовать.',
      en: 'Set a date and choose your course by then.',
    },
  ],
  liability: [
    {
      ru: 'Подсчитайте, во что нынешний результат обходится компании.',
      en: 'Add up what the present result costs the company.',
    },
    {
      ru: 'Предупредите тех, чья работа от этого страдает.',
      en: 'Warn the people whose work suffers from it.',
    },
    {
      ru: 'Согласуйте план и сроки устранения потерь.',
      en: 'Agree on a plan and deadlines for stopping the losses.',
    },
    {
      ru: 'Каждую неделю сообщайте, сколько осталось исправить.',
      en: 'Report each week how much is left to put right.',
    },
  ],
  non_existence: [
    {
      ru: 'Проверьте, что значения вообще собираются и вносятся.',
      en: 'Check that values are being collected and entered at all.',
    },
    {
      ru: 'Выберите самый небольшой результат, достижимый за один период.',
      en: 'Pick the smallest result that one period can bring.',
    },
    {
      ru: 'Получите нужные для него доступы и инструменты.',
      en: 'Get the access and the tools that you need for it.',
    },
    {
      ru: 'Внесите первое значение и считайте его точкой отсчёта.',
      en: 'Enter the first value and take it as your baseline.',
    },
  ],
  danger: [
    {
      ru: 'Сегодня же сообщите руководителю о падении.',
      en: 'Tell your manager about the drop today.',
    },
    {
      ru: 'Убедитесь, что в данных нет ошибки.',
      en: 'Make sure that there is no error in the data.',
    },
    {
      ru: 'Найдите день, когда начался спад, и выясните, что тогда произошло.',
      en: 'Find the day the fall began and what happened on it.',
    },
    {
      ru: 'Отложите задачи, которые могут подождать.',
      en: 'Put off the tasks that can wait.',
    },
    {
      ru: 'Назначьте ответственного и срок для каждой срочной меры.',
      en: 'Give each urgent measure an owner and a deadline.',
    },
    {
      ru: 'Проверяйте показатель ежедневно, пока спад не прекратится.',
      en: 'Check the figure daily until the fall has stopped.',
    },
  ],
  emergency: [
    {
      ru: 'Измерьте отставание от квоты.',
      en: 'Measure how far you are behind the quota.',
    },
    {
      ru: 'Найдите этап, на котором задерживается работа.',
      en: 'Find the stage at which work is held up.',
    },
    {
      ru: 'Выберите два-три действия, которые дадут результат уже в этом периоде.',
      en: 'Choose two or three actions that will pay off within this period.',
    },
    {
      ru: 'Попросите о помощи там, где не хватает людей или времени.',
      en: 'Ask for help where people or time are short.',
    },
    {
      ru: 'В конце периода оцените, сократилось ли отставание.',
      en: 'At the end of the period, see whether the gap has narrowed.',
    },
  ],
  normal: [
    {
      ru: 'Вносите значения вовремя.',
      en: 'Enter your values on time.',
    },
    {
      ru: 'Раз в период сверяйте результат с квотой.',
      en: 'Compare the result with the quota once a period.',
    },
    {
      ru: 'Пробуйте по одному небольшому улучшению за раз.',
      en: 'Try one small improvement at a time.',
    },
    {
      ru: 'Поставьте посильную цель на следующий период.',
      en: 'Set a reachable goal for the next period.',
    },
  ],
  affluence: [
    {
      ru: 'Отделите разовую удачу от устойчивого роста.',
      en: 'Separate one-off luck from lasting growth.',
    },
    {
      ru: 'Проверьте, выдерживают ли люди и качество возросшую нагрузку.',
      en: 'Check that people and quality are standing up to the heavier load.',
    },
    {
      ru: 'Поблагодарите тех, кто внёс вклад в результат.',
      en: 'Thank those who contributed to the result.',
    },
    {
      ru: 'Пересмотрите квоту, если рост держится несколько периодов.',
      en: 'Revise the quota if the growth holds for several periods.',
    },
  ],
  power_change: [
    {
      ru: 'Договоритесь, с какого дня за показатель отвечает новый владелец.',
      en: 'Agree on the day from which the new owner answers for the figure.',
    },
    {
      ru: 'Вместе разберите историю значений и незавершённые дела.',
      en: 'Go through past values and unfinished work together.',
    },
  ],
  power: [
    {
      ru: 'Отслеживайте риски, способные подорвать высокий результат.',
      en: 'Watch the risks that could undermine the high result.',
    },
    {
      ru: 'Поделитесь опытом с командой, у которой показатели ниже.',
      en: 'Share your experience with a team whose figures are lower.',
    },
  ],
});
