// What the demo shows, in its nine languages.

export const programTitle = {
  en: 'Global growth: 16 live sessions',
  ru: 'Глобальный рост: 16 живых занятий',
  'sr-Latn': 'Globalni rast: 16 sesija uživo',
  es: 'Crecimiento global: 16 sesiones en directo',
  de: 'Globales Wachstum: 16 Live-Termine',
  ar: 'نمو عالمي: 16 جلسة مباشرة',
  vi: 'Tăng trưởng toàn cầu: 16 buổi trực tiếp',
  hi: 'वैश्विक विकास: 16 लाइव सत्र',
  zh: '全球增长：16 场直播课程',
};

/**
 * The program's title speaks of 16 sessions, but five titles stand here, so a session's index
 * can't be used unchecked: `sessionTitles[5]` is undefined. `as const` turns the list into a tuple
 * of known length, which lets the compiler catch such a fixed index, and makes it read-only for
 * the compiler alone. The first two titles share their subjects with `customersOutcome` and
 * `pricesOutcome`. No type ties them together, so whoever rewords or reorders one side has to look
 * at the other.
 */
export const sessionTitles = [
  {
    en: 'Know your customers',
    ru: 'Знайте своих клиентов',
    'sr-Latn': 'Upoznajte svoje kupce',
    es: 'Conoce a tus clientes',
    de: 'Kennen Sie Ihre Kunden',
    ar: 'اعرف عملاءك',
    vi: 'Thấu hiểu khách hàng',
    hi: 'अपने ग्राहकों को जानें',
    zh: '了解你的客户',
  },
  {
    en: 'Fair prices that pay',
    ru: 'Честные цены, которые окупаются',
    'sr-Latn': 'Poštene cene koje se isplate',
    es: 'Precios justos y rentables',
    de: 'Faire Preise, die sich lohnen',
    ar: 'أسعار عادلة ومربحة',
    vi: 'Giá hợp lý và có lãi',
    hi: 'उचित और लाभदायक कीमतें',
    zh: '公道又赚钱的定价',
  },
  {
    en: 'Growing a small shop',
    ru: 'Как вырастить небольшой магазин',
    'sr-Latn': 'Razvoj male radnje',
    es: 'Hacer crecer una tienda pequeña',
    de: 'Ein kleiner Laden wächst',
    ar: 'تنمية متجر صغير',
    vi: 'Phát triển cửa hàng nhỏ',
    hi: 'छोटी दुकान को बढ़ाना',
    zh: '让小店成长',
  },
  {
    en: 'Partners in other countries',
    ru: 'Партнёры в других странах',
    'sr-Latn': 'Partneri u drugim zemljama',
    es: 'Socios en otros países',
    de: 'Partner in anderen Ländern',
    ar: 'شركاء في بلدان أخرى',
    vi: 'Đối tác ở các nước khác',
    hi: 'दूसरे देशों में साझेदार',
    zh: '寻找海外伙伴',
  },
  {
    en: 'Your plan for the next year',
    ru: 'Ваш план на следующий год',
    'sr-Latn': 'Vaš plan za sledeću godinu',
    es: 'Tu plan para el próximo año',
    de: 'Ihr Plan für das nächste Jahr',
    ar: 'خطتك للعام القادم',
    vi: 'Kế hoạch của bạn cho năm tới',
    hi: 'अगले साल के लिए आपकी योजना',
    zh: '你的明年计划',
  },
] as const;

/**
 * `summary` and `actionStep` hold a text for each of the nine languages, while the notes of the
 * winners are single English strings: whoever reads the demo in Arabic finds the summary in Arabic
 * and the notes still in English. `region` is a country code of two capital letters. Its type is a
 * plain string, so the compiler won't notice a mistyped one.
 */
export const customersOutcome = {
  summary: {
    en: 'Customers stay for advice, not for discounts. Ask them before you change anything.',
    ru: 'Клиенты остаются ради совета, а не ради скидок. Спросите их, прежде чем что-то менять.',
    'sr-Latn': 'Kupci ostaju zbog saveta, a ne zbog popusta. Pitajte ih pre nego što nešto promenite.',
    es: 'Los clientes se quedan por los consejos, no por los descuentos. Pregúntales antes de cambiar nada.',
    de: 'Kunden bleiben wegen guter Beratung, nicht wegen Rabatten. Fragen Sie sie, bevor Sie etwas ändern.',
    ar: 'يبقى العملاء من أجل النصيحة لا من أجل الخصومات. اسألهم قبل أن تغيّر أي شيء.',
    vi: 'Khách hàng ở lại vì lời tư vấn, không phải vì giảm giá. Hãy hỏi họ trước khi thay đổi.',
    hi: 'ग्राहक छूट के लिए नहीं, अच्छी सलाह के लिए रुकते हैं। कुछ भी बदलने से पहले उनसे पूछें।',
    zh: '客户留下是因为好的建议，而不是折扣。做出改变之前先问问他们。',
  },
  actionStep: {
    en: 'Call one customer and ask why they come back.',
    ru: 'Позвоните одному клиенту и спросите, почему он возвращается.',
    'sr-Latn': 'Pozovite jednog kupca i pitajte ga zašto se vraća.',
    es: 'Llama a un cliente y pregúntale por qué vuelve.',
    de: 'Rufen Sie einen Kunden an und fragen Sie, warum er wiederkommt.',
    ar: 'اتصل بعميل واحد واسأله لماذا يعود إليك.',
    vi: 'Gọi cho một khách hàng và hỏi vì sao họ quay lại.',
    hi: 'एक ग्राहक को फ़ोन करें और पूछें कि वे वापस क्यों आते हैं।',
    zh: '给一位客户打电话，问问他为什么会再来。',
  },
  winners: [
    { displayName: 'Ines Valdera', region: 'ES', note: 'Called five customers in one day' },
    { displayName: 'Bao Tran', region: 'VN', note: 'Won back two regular customers' },
    { displayName: 'Layla Haddad', region: 'AE', note: 'Shared her list of questions' },
  ],
};

/**
 * Has the same shape as `customersOutcome`, but two winners where that has three, so code that
 * takes either must go by the length of the list. No declared type holds the two together: a field
 * that is added to one has to be added to the other by hand.
 */
export const pricesOutcome = {
  summary: {
    en: 'A price is fair when it covers your time as well. Most small shops forget that part.',
    ru: 'Цена честная, когда она покрывает и ваше время. Небольшие магазины часто об этом забывают.',
    'sr-Latn': 'Cena je poštena kada pokriva i vaše vreme. Male radnje to često zaborave.',
    es: 'Un precio es justo cuando también cubre tu tiempo. Muchas tiendas pequeñas lo olvidan.',
    de: 'Ein Preis ist fair, wenn er auch Ihre Zeit bezahlt. Viele kleine Läden vergessen das.',
    ar: 'يكون السعر عادلاً عندما يغطي وقتك أيضاً. كثير من المتاجر الصغيرة تنسى ذلك.',
    vi: 'Giá hợp lý là giá tính cả thời gian của bạn. Nhiều cửa hàng nhỏ hay quên điều đó.',
    hi: 'कीमत तभी उचित है जब उसमें आपका समय भी शामिल हो। कई छोटी दुकानें यह भूल जाती हैं।',
    zh: '价格也要涵盖你的时间才算公道。很多小店都忘了这一点。',
  },
  actionStep: {
    en: 'Work out the true cost of your best-selling product.',
    ru: 'Посчитайте настоящую себестоимость самого продаваемого товара.',
    'sr-Latn': 'Izračunajte stvarnu cenu svog najprodavanijeg proizvoda.',
    es: 'Calcula el coste real de tu producto más vendido.',
    de: 'Berechnen Sie die wahren Kosten Ihres meistverkauften Produkts.',
    ar: 'احسب التكلفة الحقيقية لمنتجك الأكثر مبيعاً.',
    vi: 'Tính chi phí thật của sản phẩm bán chạy nhất.',
    hi: 'अपने सबसे ज़्यादा बिकने वाले उत्पाद की असली लागत निकालें।',
    zh: '算出你最畅销产品的真实成本。',
  },
  winners: [
    { displayName: 'Haruto Ideno', region: 'JP', note: 'Recalculated his whole price list' },
    { displayName: 'Vesna Jokic', region: 'RS', note: 'Explained a new price to every customer' },
  ],
};

/**
 * These have no language keys and are in English for every reader. The number is a part of each
 * text, so a bullet that is inserted or moved means numbering the others again by hand.
 */
export const slideBullets = [
  '1. Choose your listening language once and hear everybody in it',
  '2. Raise your hand to join the presenter on stage with microphone and camera',
  "3. Complete today's action step and invite your team with your own link",
];

/**
 * `body` is the message as it was written, `translations` what others read instead. There is no
 * `es` entry, since the body itself is Spanish, and nothing in the object says so: code that uses
 * it has to know the language from elsewhere. A language without an entry, `de` among them, gives
 * undefined, and then `body` is the only text there is to show.
 */
export const spanishGreeting = {
  body: '¡Saludos desde Valencia! La traducción de voz se oye clarísima.',
  translations: {
    en: 'Greetings from Valencia! The voice translation is wonderfully clear.',
    ru: 'Привет из Валенсии! Голосовой перевод звучит очень чётко.',
    'sr-Latn': 'Pozdrav iz Valensije! Glasovni prevod se čuje savršeno jasno.',
    ar: 'تحياتي من فالنسيا! الترجمة الصوتية واضحة جداً.',
    vi: 'Xin chào từ Valencia! Bản dịch giọng nói nghe rất rõ.',
    hi: 'वालेंसिया से नमस्ते! आवाज़ का अनुवाद बहुत साफ़ सुनाई देता है।',
    zh: '来自瓦伦西亚的问候！语音翻译非常清晰。',
  },
};

/**
 * Written in a language that is not among the nine of the demo, so for each of those the text can
 * only come from `translations`. It has the same seven keys as the Spanish greeting, and code that
 * handles one can handle the other. The message looks forward to the action step, so it fits only
 * a session that has one.
 */
export const japaneseGreeting = {
  body: '大阪からこんにちは。今日のアクションステップが楽しみです。',
  translations: {
    en: "Hello from Osaka. I am looking forward to today's action step.",
    ru: 'Привет из Осаки. Жду сегодняшнего шага.',
    'sr-Latn': 'Zdravo iz Osake. Radujem se današnjem koraku.',
    ar: 'مرحباً من أوساكا. أتطلع إلى خطوة اليوم.',
    vi: 'Xin chào từ Osaka. Tôi rất mong chờ bước hành động hôm nay.',
    hi: 'ओसाका से नमस्ते। मुझे आज के कदम का इंतज़ार है।',
    zh: '来自大阪的问候。很期待今天的行动步骤。',
  },
};

/**
 * A plain map from language to text, without the `body` and `translations` of the greetings, so
 * the two kinds can't be passed to the same code unchanged. It has three languages: a lookup with
 * `es`, for example, finds nothing, and the caller has to choose what to show then.
 */
export const welcome = {
  en: 'Welcome, everyone! Raise your hand when you are ready to share your progress.',
  ru: 'Добро пожаловать! Поднимите руку, когда будете готовы рассказать о своих успехах.',
  ar: 'أهلاً بالجميع! ارفعوا أيديكم عندما تكونون مستعدين لمشاركة تقدّمكم.',
};
