/*
 * Holds the application questionnaire as data: sections in order, each with its questions, worded
 * in English and Russian. The flat list of question names is derived from the sections when the
 * module loads, so a question added to a section enters that list without a second edit. Answers
 * are kept apart from the form, in a record keyed by question name. The visibility check reads a
 * question's condition and looks up the answer it names, while the completion percentage is the
 * share of the listed names that have a filled answer.
 */
import { frozen } from '../../validation/constants.ts';
import type { PitchLocale } from './pitch.ts';

/**
 * A record over the locale type needs a text for each locale, so a locale added to that type makes
 * every wording here fail type checking until it is translated.
 */
type Wording = Readonly<Record<PitchLocale, string>>;

/** One question. None is required, and no answer has a bound or a form to keep. */
export interface IntakeFormField {
  /** The key of its answer, unique in the form. */
  readonly name: string;
  /**
   * Neither the visibility check nor the completion percentage looks at this. A "select" answer is
   * thus not compared with its options there, and a value that is not among them still counts as
   * filled.
   */
  readonly type: 'text' | 'textarea' | 'select';
  /**
   * Can be reworded freely: answers are found by name and conditions compare an answer's text, so
   * neither depends on the label or on the language the form is shown in.
   */
  readonly label: Wording;
  /**
   * A hint only. It never counts as an answer, because completion reads the answers alone.
   */
  readonly placeholder?: Wording;
  /** On a "select" only. */
  readonly options?: readonly { readonly value: string; readonly label: Wording }[];
  /** The question is shown only while the answer to another is this text. */
  readonly showIf?: { readonly field: string; readonly equals: string };
}

/**
 * Sections group and order the questions. Answers stay flat across them, so moving a question to
 * another section keeps its answer but changes its place in the list of names.
 */
export interface IntakeFormSection {
  /**
   * Separate from the question names: "stage" is both a section and a question inside it.
   * Visibility and completion never read this key.
   */
  readonly key: string;
  readonly title: Wording;
  /**
   * Each question here weighs the same in the completion percentage, hidden or not. With 29 in
   * all, one is worth about 3.4 points, so adding or removing one shifts the result for forms
   * already filled in. A name used twice would be listed twice, and its single answer would count
   * twice.
   */
  readonly fields: readonly IntakeFormField[];
}

/**
 * Shared by the three questions about the current round. "yes" is the value of an option of the
 * "raising" question, not its label, and the comparison is exact, so renaming that question or
 * option means changing this too. The compiler would not notice a mismatch, since both parts are
 * plain strings: the three questions would just stay hidden. They are hidden as well until
 * "raising" is answered, because a missing answer is compared as empty text.
 */
const whileRaising = { field: 'raising', equals: 'yes' };

/** The questionnaire that a project fills in to apply. */
export const INTAKE_FORM: readonly IntakeFormSection[] = frozen([
  {
    key: 'company',
    title: { en: 'Company information', ru: 'Информация о компании' },
    fields: [
      { name: 'company_name', type: 'text', label: { en: 'Company name', ru: 'Название компании' } },
      { name: 'website', type: 'text', label: { en: 'Website', ru: 'Сайт' } },
      { name: 'country', type: 'text', label: { en: 'Country', ru: 'Страна' } },
      { name: 'industry', type: 'text', label: { en: 'Industry', ru: 'Отрасль' } },
      { name: 'year_founded', type: 'text', label: { en: 'Year founded', ru: 'Год основания' } },
    ],
  },
  {
    key: 'contact',
    title: { en: 'Main contact', ru: 'Контактное лицо' },
    fields: [
      { name: 'contact_name', type: 'text', label: { en: 'Full name', ru: 'Имя и фамилия' } },
      { name: 'contact_position', type: 'text', label: { en: 'Position', ru: 'Должность' } },
      { name: 'contact_email', type: 'text', label: { en: 'Email', ru: 'Электронная почта' } },
      { name: 'contact_linkedin', type: 'text', label: { en: 'LinkedIn profile', ru: 'Профиль в LinkedIn' } },
    ],
  },
  {
    key: 'about',
    title: { en: 'About the company / project', ru: 'О компании / проекте' },
    fields: [
      {
        name: 'what_you_do',
        type: 'textarea',
        label: { en: 'What does your company do?', ru: 'Чем занимается ваша компания?' },
      },
      {
        name: 'problem',
        type: 'textarea',
        label: { en: 'What problem do you solve?', ru: 'Какую проблему вы решаете?' },
      },
      { name: 'customers', type: 'textarea', label: { en: 'Who are your customers?', ru: 'Кто ваши клиенты?' } },
      {
        name: 'competitors',
        type: 'textarea',
        label: {
          en: 'Who are your competitors, and what is your edge over them?',
          ru: 'Кто ваши конкуренты и в чём ваше преимущество перед ними?',
        },
        placeholder: {
          en: 'Name two or three and tell us why customers choose you instead',
          ru: 'Назовите двух-трёх конкурентов и расскажите, почему клиенты выбирают вас',
        },
      },
    ],
  },
  {
    key: 'team',
    title: { en: 'Team', ru: 'Команда' },
    fields: [
      {
        name: 'team_why',
        type: 'textarea',
        label: {
          en: 'Who is on your team, and why are you the ones to solve this problem?',
          ru: 'Кто в вашей команде и почему именно вы сможете решить эту проблему?',
        },
        placeholder: {
          en: 'Founders and key people: their roles, their experience and what they have built before',
          ru: 'Основатели и ключевые сотрудники: их роли, опыт и прошлые проекты',
        },
      },
    ],
  },
  {
    key: 'stage',
    title: { en: 'Stage & traction', ru: 'Стадия и результаты' },
    fields: [
      {
        name: 'stage',
        type: 'select',
        label: { en: 'What stage is your company at?', ru: 'На какой стадии находится компания?' },
        options: [
          { value: 'idea', label: { en: 'Idea', ru: 'Идея' } },
          { value: 'mvp', label: { en: 'MVP / Prototype', ru: 'MVP / прототип' } },
          { value: 'early_revenue', label: { en: 'Early revenue', ru: 'Первая выручка' } },
          { value: 'growth', label: { en: 'Growth', ru: 'Рост' } },
          { value: 'scaling', label: { en: 'Scaling', ru: 'Масштабирование' } },
        ],
      },
      {
        name: 'traction_metrics',
        type: 'textarea',
        label: { en: 'Key numbers: revenue, growth, users', ru: 'Ключевые показатели: выручка, рост, пользователи' },
        placeholder: {
          en: 'For example: $20,000 in monthly revenue, growing 15% a month, 3,000 active users',
          ru: 'Например: выручка 20 000 $ в месяц, рост 15% в месяц, 3000 активных пользователей',
        },
      },
      {
        name: 'revenue_model',
        type: 'textarea',
        label: {
          en: 'How do you make money, or how do you plan to?',
          ru: 'На чём вы зарабатываете или планируете зарабатывать?',
        },
      },
    ],
  },
  {
    key: 'funding',
    title: { en: 'Funding', ru: 'Финансирование' },
    fields: [
      {
        name: 'raising',
        type: 'select',
        label: { en: 'Are you raising capital now?', ru: 'Привлекаете ли вы сейчас инвестиции?' },
        options: [
          { value: 'yes', label: { en: 'Yes', ru: 'Да' } },
          { value: 'no', label: { en: 'No', ru: 'Нет' } },
        ],
      },
      {
        name: 'raising_amount',
        type: 'text',
        label: { en: 'If yes, how much?', ru: 'Если да, то какую сумму?' },
        showIf: whileRaising,
      },
      {
        name: 'raised_to_date',
        type: 'text',
        label: { en: 'How much have you raised to date?', ru: 'Сколько инвестиций вы уже привлекли?' },
      },
      {
        name: 'current_investors',
        type: 'textarea',
        label: { en: 'Who are your current investors and partners?', ru: 'Кто ваши нынешние инвесторы и партнёры?' },
      },
      {
        name: 'use_of_funds',
        type: 'textarea',
        label: { en: 'How will you use the funds?', ru: 'На что пойдут привлечённые средства?' },
        showIf: whileRaising,
      },
      {
        name: 'funding_timeline',
        type: 'text',
        label: { en: 'What is the timeline for this round?', ru: 'В какие сроки вы планируете закрыть раунд?' },
        showIf: whileRaising,
      },
    ],
  },
  {
    key: 'impact',
    title: { en: 'Human impact', ru: 'Польза для людей' },
    fields: [
      {
        name: 'human_impact',
        type: 'textarea',
        label: { en: 'How does your project improve people’s lives?', ru: 'Как ваш проект улучшает жизнь людей?' },
      },
    ],
  },
  {
    key: 'additional',
    title: { en: 'Additional information', ru: 'Дополнительная информация' },
    fields: [
      { name: 'pitch_deck', type: 'text', label: { en: 'Link to your pitch deck', ru: 'Ссылка на презентацию' } },
      {
        name: 'video_demo',
        type: 'text',
        label: { en: 'Link to a video demo', ru: 'Ссылка на демонстрационное видео' },
      },
      {
        name: 'linkedin_company',
        type: 'text',
        label: { en: 'Company page on LinkedIn', ru: 'Страница компании в LinkedIn' },
      },
      {
        name: 'other_info',
        type: 'textarea',
        label: { en: 'Is there anything else we should know?', ru: 'Что ещё нам стоит знать о проекте?' },
      },
    ],
  },
  {
    key: 'final',
    title: { en: 'Final question', ru: 'Последний вопрос' },
    fields: [
      {
        name: 'why_fit_kvd',
        type: 'textarea',
        label: { en: 'Why could your project be a good fit for us?', ru: 'Почему ваш проект может нам подойти?' },
      },
    ],
  },
]);

/** The names of all questions, in the form's order. */
export const intakeFormFields = frozen(INTAKE_FORM.flatMap(({ fields }) => fields.map(({ name }) => name)));
