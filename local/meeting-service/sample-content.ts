/*
 * Fixed content in the shapes that the meeting service takes: host accounts, meetings in different
 * states and a programme of five sessions. Texts and tokens are constant; only the session times
 * are worked out, from the moment given to sampleProgramme(). One host id ties the first account,
 * the meetings and the programme together. The values in samples are reused below as codes,
 * emails, slugs and a pass, so a change there reaches the data as well as whoever looks it up by
 * that name.
 */
import type { HostAccount } from './host-accounts.ts';
import type { NewMeeting } from './meetings.ts';
import type { Programme } from './programme.ts';

/** What the terminal and the tests name. */
export const samples = {
  openMeeting: 'k7m-9p2',
  waitingRoomMeeting: 'w4t-8rn',
  endedMeeting: 'e5d-2xf',
  programme: 'makers',
  /** The pass of a participant, for links with "?t=". */
  programmePass: 'anna-7fq2hd',
  /** The programme's live session, for webinar links. */
  webinar: 'buyers',
  /** Hosts the sample meetings and has two workspaces. */
  hostEmail: 'host@tallora.example',
  colleagueEmail: 'rowan@tallora.example',
};

/**
 * Held by the first account only, whereas the workspace below is shared, so the two accounts
 * differ in what they belong to.
 */
const makers = { tenantId: '0b7f2f0c-3c1d-4a63-8a5e-6d0f4b1c2d11', name: 'Harbour Makers' };
const health = { tenantId: '0b7f2f0c-3c1d-4a63-8a5e-6d0f4b1c2d12', name: 'Community Health' };

/**
 * Has to be the same in the account, the meetings and the programme, because meetings.ts compares
 * a meeting's hostId with the id of the calling account. If they differed, requireHost() would
 * answer this account with 403 and it could let nobody in from the waiting room. Meetings that a
 * participant creates with a programme pass get this host too, through requireSeat().
 */
const hostId = '5e0c1c0e-7a57-4a0b-9a49-0d2f6f3f1a01';

/**
 * The second account hosts nothing here. When it joins the meeting with a waiting room, it waits
 * as a guest does, but is listed under internalWaiting and let in by userId instead of passId. Its
 * own requests for the waiting list end with 403.
 */
export const sampleAccounts: HostAccount[] = [
  { id: hostId, email: samples.hostEmail, displayName: 'Greta Holm', workspaces: [makers, health] },
  {
    id: '5e0c1c0e-7a57-4a0b-9a49-0d2f6f3f1a02',
    email: samples.colleagueEmail,
    displayName: 'Rowan Ilves',
    workspaces: [health],
  },
];

/**
 * Three ways a join can go: the first meeting lets a guest straight in, the second answers 202
 * until the host decides, and the third refuses with 410 before the visitor is recorded. Flags
 * left out become false in add(). Codes must be in lower case, since find() lower-cases the code
 * asked for while add() stores it as written, and they must differ, since meetings are keyed by
 * code.
 */
export const sampleMeetings: NewMeeting[] = [
  { code: samples.openMeeting, title: 'Community health plan', primarySpokenLang: 'en', hostId },
  {
    code: samples.waitingRoomMeeting,
    title: 'Job talk with Ines',
    primarySpokenLang: 'es',
    hostId,
    waitingRoom: true,
  },
  { code: samples.endedMeeting, title: 'Harbour clean-up', primarySpokenLang: 'en', hostId, ended: true },
];

/**
 * In milliseconds, to match Date.now().
 */
const minute = 60_000;
/**
 * Exactly 24 hours, so sessions keep their UTC time of day; the local clock time can shift when
 * summer time begins or ends in between.
 */
const day = 24 * 60 * minute;

/** A programme whose third session began up to a quarter of an hour ago, the others a week apart. */
export function sampleProgramme(now = Date.now()): Programme {
  // Rounds down to a quarter of an hour, after taking off a minute so that the session has been
  // running for at least that long, and for less than sixteen. At 10:07 this rounds 10:06 down to
  // 10:00. At 10:00:30 it rounds 09:59:30 down to 09:45, where rounding the time itself would give
  // a session only 30 seconds old. More than 44 of the session's 60 minutes are therefore left at
  // the moment of the call.
  const liveSince = Math.floor((now - minute) / (15 * minute)) * 15 * minute;
  // Counts from the start of the live session, not from now: if that is 10:00 UTC, inDays(-7) is
  // 10:00 UTC a week earlier. The status of a session is written by hand below and does not follow
  // from its days, so change both together: negative for completed, 0 for live, positive for
  // upcoming.
  const inDays = (days: number) => new Date(liveSince + days * day).toISOString();

  // Order and optional fields matter here. seatOf() gives the first seat to anyone without a pass,
  // so a participant's own seat must come after it. Sessions 1 and 2 have an outcome and accept a
  // check-in; the others answer it with 409. Session 5 was moved from day 14 to day 19, and its
  // rescheduledFrom gives it calendar revision 1, the others 0. Each call builds new seat objects,
  // and check-ins are kept by object, so they don't carry over to a programme built by another
  // call.
  return {
    slug: samples.programme,
    title: {
      en: 'New Markets for Small Makers',
      de: 'Neue Märkte für kleine Manufakturen',
      es: 'Nuevos mercados para pequeños talleres',
      ru: 'Новые рынки для небольших мастерских',
      ar: 'أسواق جديدة لصغار الحرفيين',
    },
    hostId,
    primarySpokenLang: 'en',
    seats: [
      { passToken: 'open-seat', calendarToken: 'open-calendar', referralCode: 'friends' },
      {
        passToken: samples.programmePass,
        calendarToken: 'anna-calendar-3kx8',
        referralCode: 'anna7',
        displayName: 'Anna Keller',
        invitedCount: 7,
      },
    ],
    sessions: [
      {
        id: 'makers-session-1',
        slug: 'first-buyers',
        sessionNumber: 1,
        title: {
          en: 'Finding your first buyers abroad',
          de: 'Die ersten Käufer im Ausland finden',
          es: 'Encontrar los primeros compradores en el extranjero',
          ru: 'Как найти первых покупателей за рубежом',
          ar: 'كيف تجد أول المشترين في الخارج',
        },
        startsAt: inDays(-14),
        durationMin: 60,
        status: 'completed',
        speakerName: 'Marta Nowak',
        speakerLang: 'pl',
        rescheduledFrom: null,
        outcome: {
          summary: {
            en: 'Begin with one country and one product. Ask three shops there what sells before you send anything. A short note in their language opens more doors than a catalogue.',
            de: 'Beginnen Sie mit einem Land und einem Produkt. Fragen Sie dort drei Läden, was sich verkauft, bevor Sie etwas schicken. Eine kurze Nachricht in ihrer Sprache öffnet mehr Türen als ein Katalog.',
            es: 'Empiece con un país y un producto. Pregunte allí a tres tiendas qué se vende antes de enviar nada. Una nota breve en su idioma abre más puertas que un catálogo.',
            ru: 'Начните с одной страны и одного товара. Спросите у трёх магазинов, что там покупают, и только потом отправляйте образцы. Короткое письмо на их языке открывает больше дверей, чем каталог.',
            ar: 'ابدأ ببلد واحد ومنتج واحد. اسأل ثلاثة متاجر هناك عمّا يُباع قبل أن ترسل أي شيء. رسالة قصيرة بلغتهم تفتح أبوابًا أكثر مما يفتحه كتالوج.',
          },
          actionStep: {
            en: 'Write to three shops in one country and ask what their customers look for.',
            de: 'Schreiben Sie drei Läden in einem Land und fragen Sie, was ihre Kunden suchen.',
            es: 'Escriba a tres tiendas de un país y pregunte qué buscan sus clientes.',
            ru: 'Напишите трём магазинам в одной стране и спросите, что ищут их покупатели.',
            ar: 'اكتب إلى ثلاثة متاجر في بلد واحد واسأل عمّا يبحث عنه زبائنها.',
          },
          winners: [
            { displayName: 'Vesna Jokić', region: 'RS', note: 'Found a shop in Trieste within a week.' },
            { displayName: 'Bao Tran', region: 'VN' },
          ],
        },
      },
      {
        id: 'makers-session-2',
        slug: 'pricing',
        sessionNumber: 2,
        title: {
          en: 'Pricing in another currency',
          de: 'Preise in einer anderen Währung',
          es: 'Poner precios en otra moneda',
          ru: 'Цены в другой валюте',
          ar: 'التسعير بعملة أخرى',
        },
        startsAt: inDays(-7),
        durationMin: 60,
        status: 'completed',
        speakerName: 'Tomás Rivera',
        speakerLang: 'es',
        rescheduledFrom: null,
        outcome: {
          summary: {
            en: 'Set prices in the buyer’s currency and review them once a quarter. Add the bank’s margin and the cost of returns before you compare. Round to prices that people there are used to.',
            de: 'Setzen Sie Preise in der Währung des Käufers fest und prüfen Sie sie einmal im Quartal. Rechnen Sie die Marge der Bank und die Kosten für Rücksendungen ein, bevor Sie vergleichen. Runden Sie auf Preise, die man dort gewohnt ist.',
            es: 'Fije los precios en la moneda del comprador y revíselos una vez por trimestre. Sume el margen del banco y el coste de las devoluciones antes de comparar. Redondee a precios que allí resulten habituales.',
            ru: 'Назначайте цены в валюте покупателя и пересматривайте их раз в квартал. Прежде чем сравнивать, прибавьте комиссию банка и стоимость возвратов. Округляйте до цен, к которым там привыкли.',
            ar: 'حدّد الأسعار بعملة المشتري وراجعها مرة كل ثلاثة أشهر. أضف هامش البنك وتكلفة المرتجعات قبل أن تقارن. قرّب الأسعار إلى ما اعتاده الناس هناك.',
          },
          actionStep: {
            en: 'Write one price list in your buyer’s currency and send it to one buyer this week.',
            de: 'Schreiben Sie eine Preisliste in der Währung Ihres Käufers und schicken Sie sie diese Woche an einen Käufer.',
            es: 'Prepare una lista de precios en la moneda de su comprador y envíela a un comprador esta semana.',
            ru: 'Составьте прайс-лист в валюте покупателя и отправьте его одному покупателю на этой неделе.',
            ar: 'اكتب قائمة أسعار بعملة المشتري وأرسلها إلى مشترٍ واحد هذا الأسبوع.',
          },
          winners: [
            {
              displayName: 'Ioana Petrescu',
              region: 'RO',
              note: 'Sent her first list in Polish złoty on the same evening.',
            },
            { displayName: 'Daniel Okoro', region: 'DE' },
          ],
        },
      },
      {
        id: 'makers-session-3',
        slug: samples.webinar,
        sessionNumber: 3,
        title: {
          en: 'Talking to buyers in their own language',
          de: 'Mit Käufern in ihrer Sprache sprechen',
          es: 'Hablar con los compradores en su idioma',
          ru: 'Разговор с покупателями на их языке',
          ar: 'التحدث مع المشترين بلغتهم',
        },
        startsAt: inDays(0),
        durationMin: 60,
        status: 'live',
        speakerName: 'Leyla Aydın',
        speakerLang: 'en',
        rescheduledFrom: null,
        slides: [
          {
            id: 'neighbour',
            title: {
              en: 'Write as you would to a neighbour',
              de: 'Schreiben Sie wie an einen Nachbarn',
              es: 'Escriba como a un vecino',
              ru: 'Пишите как соседу',
              ar: 'اكتب كما تكتب إلى جارك',
            },
            body: {
              en: 'Greet them in their language\nKeep every sentence short\nAsk one question at a time',
              de: 'Grüßen Sie in ihrer Sprache\nHalten Sie jeden Satz kurz\nStellen Sie immer nur eine Frage',
              es: 'Salude en su idioma\nUse frases cortas\nHaga una sola pregunta cada vez',
              ru: 'Поздоровайтесь на их языке\nПишите короткими предложениями\nЗадавайте по одному вопросу',
              ar: 'ابدأ بالتحية بلغتهم\nاجعل كل جملة قصيرة\nاطرح سؤالًا واحدًا في كل مرة',
            },
          },
          {
            id: 'three-messages',
            title: {
              en: 'Three messages after the first order',
              de: 'Drei Nachrichten nach der ersten Bestellung',
              es: 'Tres mensajes tras el primer pedido',
              ru: 'Три сообщения после первого заказа',
              ar: 'ثلاث رسائل بعد الطلب الأول',
            },
            body: {
              en: 'Say thank you\nAsk how it sells\nAgree on a call',
              de: 'Danke sagen\nFragen, wie es sich verkauft\nEinen Anruf vereinbaren',
              es: 'Dé las gracias\nPregunte cómo se vende\nAcuerde una llamada',
              ru: 'Поблагодарите\nСпросите, как идут продажи\nДоговоритесь о звонке',
              ar: 'قل شكرًا\nاسأل كيف يسير البيع\nاتفق على مكالمة',
            },
            media_url: '/pictures/three-messages.png',
          },
          {
            id: 'today',
            title: {
              en: 'Try it today',
              de: 'Probieren Sie es heute',
              es: 'Pruébelo hoy',
              ru: 'Попробуйте сегодня',
              ar: 'جرّبها اليوم',
            },
            body: {
              en: 'Choose one buyer\nWrite two sentences\nSend them before dinner',
              de: 'Wählen Sie einen Käufer\nSchreiben Sie zwei Sätze\nSchicken Sie sie vor dem Abendessen ab',
              es: 'Elija un comprador\nEscriba dos frases\nEnvíelas antes de cenar',
              ru: 'Выберите одного покупателя\nНапишите два предложения\nОтправьте их до ужина',
              ar: 'اختر مشتريًا واحدًا\nاكتب جملتين\nأرسلهما قبل العشاء',
            },
          },
        ],
      },
      {
        id: 'makers-session-4',
        slug: 'shipping',
        sessionNumber: 4,
        title: {
          en: 'Shipping without surprises',
          de: 'Versand ohne Überraschungen',
          es: 'Envíos sin sorpresas',
          ru: 'Доставка без сюрпризов',
          ar: 'شحن بلا مفاجآت',
        },
        startsAt: inDays(7),
        durationMin: 60,
        status: 'upcoming',
        speakerName: 'Jonas Berg',
        speakerLang: 'de',
        rescheduledFrom: null,
      },
      {
        id: 'makers-session-5',
        slug: 'ninety-days',
        sessionNumber: 5,
        title: {
          en: 'Your plan for the first ninety days',
          de: 'Ihr Plan für die ersten neunzig Tage',
          es: 'Su plan para los primeros noventa días',
          ru: 'Ваш план на первые девяносто дней',
          ar: 'خطتك للأيام التسعين الأولى',
        },
        startsAt: inDays(19),
        durationMin: 60,
        status: 'upcoming',
        speakerName: 'Marta Nowak',
        speakerLang: 'pl',
        rescheduledFrom: inDays(14),
      },
    ],
  };
}
