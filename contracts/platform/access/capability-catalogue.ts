// Every right on the platform, as the role constructor lists it. Administrators decide by these labels.
import { frozen } from '../../validation/constants.ts';

/**
 * Turns one object of labels into a group with its list of rights. Key is inferred from the
 * property names, so an object with 'utm.view' and 'utm.manage' gives two entries whose key has
 * the type 'utm.view' | 'utm.manage'. Object.keys is typed as string[], and the cast brings those
 * literals back; without it the derived Capability union would lose them. Dotted names keep the
 * order in which they are written, so the object also sets the order of the rights. Inside map,
 * key is the right and hides the outer key, which is the group's.
 */
const group = <Key extends string>(key: string, label: string, labels: Record<Key, string>) => ({
  key,
  label,
  capabilities: (Object.keys(labels) as Key[]).map((key) => ({ key, label: labels[key] })),
});

/**
 * Puts groups under a domain while keeping their exact types. Key stays a literal such as 'utm',
 * and the spread in [...Groups] makes the compiler infer a tuple, so each group keeps its own
 * place and its own set of rights. The bound object[] says nothing about the shape of a group: an
 * object without capabilities is accepted here and is rejected only further down, where Capability
 * reads that property and where the array is assigned to capabilityCatalog.
 */
const domain = <Key extends string, Groups extends object[]>(key: Key, label: string, groups: [...Groups]) => ({
  key,
  label,
  groups,
});

/**
 * The one list from which the key types, the catalogue, the label lookup and allCapabilities are
 * all derived, so a right is added by adding a line to a group. A key written twice in the same
 * object is a compile error, but a key repeated in another group is not; the test on distinct keys
 * and labels covers that case. The array carries no type annotation because CapabilityDomain is
 * itself built on keys read from here: naming it as the type would make the definition circular.
 * The helpers above are constants, so they must stay above this line.
 */
const domains = [
  domain('manufacturing', 'Production and stock', [
    group('manufacturing', 'Section', {
      'manufacturing.view': 'Open Production and stock (also allows setting shelf-life and order rules)',
    }),
    group('manufacturing_demand', 'Demand and orders', {
      'manufacturing.demand.view': 'See sales plans and customer orders (needs the section right too)',
      'manufacturing.plan': 'Draw up sales plans, handle customer orders, plan shipments and propose production jobs',
      'manufacturing.order_exception': 'Approve exceptions on customer orders, such as incomplete pallets',
      'manufacturing.approve': 'Approve sales plans and proposed production jobs',
    }),
    group('manufacturing_floor', 'Shop floor', {
      'manufacturing.dispatch':
        'Assign, complete and cancel production jobs, deal with stops and deviations and close shifts',
      'manufacturing.operate': 'Work on own production jobs: run timers and report output',
    }),
    group('manufacturing_quality', 'Quality', {
      'manufacturing.quality': 'Inspect, block and release lots and write off rejected stock',
    }),
    group('manufacturing_stock', 'Warehouse and shipping', {
      'manufacturing.warehouse': 'Receive, issue, count and write off stock and ship customer orders',
      'manufacturing.ship': 'Plan shipments and ship customer orders',
    }),
    group('manufacturing_supply', 'Purchasing', {
      'manufacturing.purchase': 'Order materials from suppliers and keep their terms',
    }),
    group('manufacturing_analytics', 'Analytics', {
      'manufacturing.analytics': 'See production, stock and sales analytics',
    }),
    group('manufacturing_settings', 'Settings', {
      'manufacturing.settings': 'Set up items, recipes, policies and the link to accounting',
    }),
  ]),
  domain('surveys', 'Surveys', [
    group('surveys', 'Voice research', {
      'surveys.view': 'Open the Voice surveys section and see its studies',
      'surveys.edit': 'Create studies and edit their questionnaires',
      'surveys.publish': 'Publish questionnaires and open waves to respondents',
      'surveys.results.view': 'View pseudonymous responses',
      'surveys.results.review': 'Review and correct processed answers and their categories',
      'surveys.results.export': 'Download survey responses as a file',
      'surveys.raw.review': 'Review restricted original interview evidence',
      'surveys.audio.view': "Listen to respondents' voice recordings",
      'surveys.reports.view': 'Read survey reports (no individual responses)',
      'surveys.settings.manage': 'Change survey limits, budgets and processing settings',
    }),
  ]),
  domain('access', 'Access', [
    group('usersRoles', 'Users & roles', {
      'users.view': "See the company's user accounts",
      'users.manage': 'Invite, edit and deactivate users',
      'roles.manage': 'Create roles and decide which rights each one grants',
      'security.audit.view': 'Read the security audit log',
      'security.audit.manage': 'Decide who may read which part of the audit log',
    }),
  ]),
  domain('projects', 'Pipeline core', [
    group('core', 'Projects', {
      'projects.view': 'See the projects of the investment pipeline',
      'projects.create': 'Add projects to the investment pipeline',
      'projects.admin': 'Edit and administer every project of the pipeline',
    }),
  ]),
  domain('intake', 'Project intake', [
    group('leads', 'Applications', {
      'intake.view': 'See incoming project applications and their scores',
      'intake.manage': 'Invite founders and assess, accept or reject applications',
    }),
  ]),
  domain('dd', 'Due diligence', [
    group('funnel', 'Verification funnel', {
      'dd.view': 'See due diligence cases and their checks',
      'dd.manage': 'Open due diligence cases and record the results of checks',
    }),
  ]),
  domain('legal', 'Legal', [
    group('matters', 'Matters & documents', {
      'legal.view': 'See legal matters and their documents',
      'legal.matter.edit': 'Create and edit legal matters, documents and drafts',
      'legal.pipeline.run': 'Start automated drafting and review on a legal matter',
      'legal.gate.decide': 'Pass or stop a legal matter at its approval gates',
    }),
  ]),
  domain('packaging', 'Packaging', [
    group('section', 'Section', {
      'packaging.view': 'See the projects being packaged for the storefront',
    }),
  ]),
  domain('translation', 'Translations', [
    group('section', 'Section', {
      'translation.view': 'Open the Translations section and request translations',
      'translation.manage': 'Manage glossaries, translation rules and translation jobs',
    }),
  ]),
  domain('design', 'Design', [
    group('section', 'Section', {
      'design.view': 'See design jobs and their deliverables',
      'design.manage': 'Run design jobs and edit brand guides and templates',
    }),
  ]),
  domain('utm', 'UTM links', [
    group('section', 'Section', {
      'utm.view': 'See UTM links and their channels',
      'utm.manage': 'Create and edit UTM links and their channels',
    }),
  ]),
  domain('screenings', 'Screenings', [
    group('section', 'Section', {
      'screenings.view': 'See screenings and their schedule',
      'screenings.manage': 'Create, edit and publish screenings',
      'screenings.moderate': 'Moderate the chat of a screening and answer its viewers',
      'screenings.stats.view': 'See audience, conversion and lead statistics of screenings',
    }),
  ]),
  domain('webinars', 'Webinars', [
    group('section', 'Section', {
      'webinars.view': 'See webinars and their schedule',
      'webinars.manage': 'Create and edit webinars, series and slide decks',
      'webinars.host': 'Host live webinars: run the stage and the slides',
      'webinars.moderate': 'Moderate the chat, questions and stage requests of a webinar',
      'webinars.proposals.work': 'Take script and slide design requests addressed to own post and submit proposals',
    }),
  ]),
  domain('tasks', 'Tasks', [
    group('work', 'Tasks', {
      'tasks.view': 'Access the Tasks section (rows by scope: own + subordinates)',
      'tasks.view_all': 'See ALL tasks of the company (beyond own scope)',
      'tasks.manage': "Edit, reassign and cancel other people's tasks",
      'programs.logic.write': 'Author program conditions and labeled outcomes (editable tasks only)',
      'tasks.guest_link.manage': 'Create and revoke links that open a task to someone outside the company',
      'tasks.contractors.view': 'See contractors and the work given to them',
      'tasks.contractors.submit': "Hand in work on a contractor's behalf",
      'tasks.contractors.manage': 'Add and edit contractors and give them tasks',
    }),
  ]),
  domain('flow', 'Flow (kanban)', [
    group('boards', 'Boards', {
      'flow.view': 'Open the Flow section and work on boards available to you',
      'flow.manage': 'Create boards and set up their lists, fields and members',
    }),
  ]),
  domain('documents', 'My documents', [
    group('section', 'Section', {
      'documents.use': 'Work with documents of currently assigned posts',
      'documents.view': 'See company documents without changing them',
      'documents.connect': 'Connect own account at the document provider',
      'documents.provider.configure': "Set up the company's connection to the document provider",
      'documents.provider.write': 'Create and change files at the document provider',
      'documents.provider.access.request': 'Ask for access to files at the document provider',
      'documents.provider.access.manage': 'Grant and revoke access to files at the document provider',
      'documents.manage': 'Manage company documents and assign legacy documents to posts',
    }),
  ]),
  domain('battleplan', 'Battle plan', [
    group('planning', 'Weekly planning', {
      'battleplan.view': 'See all battle plans (own are always visible)',
      'battleplan.view.subordinates': "See subordinates' battle plans (org tree below own positions)",
      'battleplan.decide.subordinates': "Approve or return subordinates' battle plans (org tree below own positions)",
      'battleplan.manage': "Edit, approve or return anyone's battle plan",
    }),
  ]),
  domain('finance', 'Financial planning', [
    group('umbrella', 'Umbrellas (full access by type)', {
      'finance.view': 'Umbrella: see and export finance data (except payroll, FD funds and Merovan)',
      'finance.manage':
        'Umbrella: do daily finance work, approve and pay (no reports, exports, payroll, FD funds or Merovan)',
      'finance.directive':
        'Umbrella: act as financial director (directive, closing periods, FD funds, settings, sees all requests)',
    }),
    group('periods', 'Periods and common', {
      'finance.periods.view': 'See finance periods and the lists common to all finance tabs',
      'finance.periods.manage': 'Create and edit finance periods',
      'finance.periods.close': 'Close/reopen a period (FD signature)',
      'finance.references.archive': 'Archive and restore entries of finance reference lists',
      'finance.ledger.view': 'See the journal of all postings',
    }),
    group('assets', 'Cash control (money accounts)', {
      'finance.advances.own': 'See own accountable advances and report what was spent',
      'finance.advances.manage': 'Issue advances to employees and accept or return their expense reports',
      'finance.assets.view': 'See money accounts, their balances and operations',
      'finance.assets.manage': 'Create and edit money accounts',
      'finance.assets.operations.create':
        'Record transfers and other operations on money accounts (also shows their balances)',
      'finance.assets.operations.delete': 'Delete operations on money accounts',
      'finance.assets.reconcile': 'Enter actual balances and reconcile money accounts',
      'finance.payments.outside.record': 'Record a payment made outside FP (with an explanation)',
      'finance.payments.outside.decide': 'Accept or reject payments recorded as made outside FP',
    }),
    group('income', 'Income', {
      'finance.income.view': 'See income types and the money received',
      'finance.income.manage': 'Create and edit income types',
      'finance.income.operations.create': 'Record money received (also shows all income)',
      'finance.income.operations.delete': 'Delete records of money received',
      'finance.income.rules.view': 'See the rules that distribute income to funds',
      'finance.income.rules.manage': 'Change the rules that distribute income to funds',
    }),
    group('funds', 'Funds', {
      'finance.funds.view': 'See funds, their balances and operations (FD funds need their own right)',
      'finance.funds.manage': 'Create and edit funds',
      'finance.funds.fd': 'FD funds: private funds and everything tied to them',
      'finance.funds.operations.create': 'Put money into funds and move it between them',
      'finance.funds.operations.delete': 'Delete operations on funds',
      'finance.funds.loans.manage': 'Lend money from one fund to another and record repayments',
    }),
    group('expense', 'Expense types', {
      'finance.expense.view': 'See expense types',
      'finance.expense.manage': 'Create and edit expense types',
      'finance.expense.grants.view': 'See which posts may spend on each expense type',
      'finance.expense.grants.manage': 'Decide which posts may spend on each expense type',
    }),
    group('bills', 'Supplier invoices', {
      'finance.bills.view': 'See all supplier invoices',
      'finance.bills.view_own': 'See only own supplier invoices (created by me or in my charge)',
      'finance.bills.edit_own': 'Edit only own supplier invoices (created by me or in my charge)',
      'finance.bills.create': "Enter supplier invoices (also shows everyone's)",
      'finance.bills.edit': 'Edit any supplier invoice',
      'finance.bills.delete': 'Delete supplier invoices',
      'finance.bills.archive': 'Archive and restore supplier invoices (no umbrella includes this)',
      'finance.bills.approve': 'Approve supplier invoices for payment',
      'finance.bills.pay': 'Pay supplier invoices',
      'finance.bills.export': 'Download supplier invoices as a file',
    }),
    group('invoices', 'Customer invoices', {
      'finance.invoices.view': 'See all customer invoices',
      'finance.invoices.view_own': 'See only own customer invoices (created by me or in my charge)',
      'finance.invoices.edit_own': 'Edit only own customer invoices (created by me or in my charge)',
      'finance.invoices.create': "Issue customer invoices (also shows everyone's)",
      'finance.invoices.edit': 'Edit any customer invoice',
      'finance.invoices.delete': 'Delete customer invoices',
      'finance.invoices.archive': 'Archive and restore customer invoices (no umbrella includes this)',
      'finance.invoices.receive': 'Record payments received for customer invoices',
      'finance.invoices.export': 'Download customer invoices as a file',
    }),
    group('requests', 'Purchase requests', {
      'finance.request.submit':
        "Submit purchase requests (also grants own advances and the visa on subordinates' requests)",
      'finance.requests.pre_review': "Manager's visa on subordinates' requests",
      'finance.requests.view_team': "See own and subordinates' requests in Finance (all time)",
      'finance.requests.view_all': 'See the purchase requests of the whole company',
      'finance.requests.edit_all': "Edit anyone's purchase request",
      'finance.requests.delete_all': "Delete anyone's purchase request",
      'finance.requests.review': "Approve or reject purchase requests (also shows everyone's)",
      'finance.requests.set_position': 'Change the post that a purchase request is filed under',
      'finance.requests.pay': "Pay approved purchase requests (also shows everyone's)",
      'finance.requests.move_remainder': "Move the unspent remainder of a purchase request (also shows everyone's)",
      'finance.requests.move_remainder_any':
        'Move the unspent remainder of any purchase request, beyond the usual limits',
    }),
    group('directive', 'Directive', {
      'finance.directive.view': 'See the financial directive of a period',
      'finance.directive.approve': 'Approve the financial directive of a period',
      'finance.directive.lock': 'Lock and unlock the financial directive against changes',
      'finance.directive.merovan_payout': 'Post Merovan referral payout batch',
    }),
    group('overview', 'Overview', {
      'finance.overview.view': 'See the Overview: money reserve, money in and out, obligations ahead',
    }),
    group('reports', 'Reports', {
      'finance.reports.view': 'See reports: finance summary, debt depth, cash flow and drill-down',
    }),
    group('budget', 'Budget', {
      'finance.budget.view': 'See the budget',
      'finance.budget.manage': 'Draw up and change the budget',
    }),
    group('breakeven', 'Break-even point', {
      'finance.breakeven.view': 'See the break-even point',
      'finance.breakeven.manage': 'Change the figures behind the break-even point',
    }),
    group('currencies', 'Currencies, payment types, tax rates', {
      'finance.currencies.view': 'See currencies, exchange rates, payment types and tax rates',
      'finance.currencies.manage': 'Edit currencies, exchange rates, payment types and tax rates',
    }),
    group('nomenclature', 'Nomenclature', {
      'finance.nomenclature.view': 'See the nomenclature of goods and services',
      'finance.nomenclature.manage': 'Edit the nomenclature of goods and services',
    }),
    group('settings', 'Finance settings', {
      'finance.settings.manage': "Change the company's finance settings",
    }),
    group('payroll', 'Payroll', {
      'finance.payroll.view': "See payroll and everyone's pay (no umbrella includes this)",
      'finance.payroll.manage': 'Edit pay schemes and base pay and run payroll (no umbrella includes this)',
    }),
    group('merovan', 'Merovan accounting', {
      'finance.merovan.view': 'See Merovan accounting and its income map',
      'finance.merovan.manage': 'Edit the Merovan income map and resolve quarantined records',
      'finance.merovan.writeoff': 'Write off amounts in Merovan accounting',
    }),
  ]),
  domain('stats', 'Statistics', [
    group('metrics', 'Metrics', {
      'stats.view': 'See all statistics (own are always visible)',
      'stats.distribution.view': 'See the sales of all distributors',
      'stats.distribution.scoped': 'See the sales of only those distributors granted to you',
      'stats.distribution.import': "Import distributors' sales reports",
      'stats.ico.view': 'See the info center (statistics flagged for ICO, read-only)',
      'stats.condition.subordinates': "Assign conditions to subordinates' statistics (org tree below own positions)",
      'stats.manage': 'Create and edit statistics and enter values for any of them',
    }),
    group('merovan_sales', 'Merovan sales', {
      'stats.merovan_sales.view': 'See Merovan sales figures',
      'stats.merovan_exports.run': 'Run partner exports (leaders with Merovan, sleeping networkers)',
      'stats.merovan_exports.read': 'Download finished Merovan partner exports',
    }),
    group('keld_sales', 'KELD sales', {
      'stats.keld_sales.view': 'See KELD sales figures',
    }),
    group('fallow_reed_sales', 'FallowReed sales', {
      'stats.fallow_reed_sales.view': 'See FallowReed sales figures',
    }),
  ]),
  domain('orgstructure', 'Org structure', [
    group('orgChart', 'Org chart', {
      'orgstructure.view': 'See the org chart and who holds each post',
      'orgstructure.manage': 'Edit units and posts and assign people to posts',
      'orgstructure.transfer': 'Export and import the org structure, also through connected apps',
    }),
  ]),
  domain('ops', 'Operations', [
    group('observability', 'Observability', {
      'ops.view': 'Observability (events, dead-letter, agents)',
      'ops.manage': 'Service operations (translations, notifications)',
      'ops.alerts.receive': 'Receive alerts about failures of the platform',
      'ops.analytics.view': 'See how the platform is used and how fast it responds',
    }),
  ]),
  domain('messages', 'Internal messages', [
    group('inbox', 'Inbox', {
      'messages.view': 'Legacy inbox (superseded by chat.use, kept for history)',
    }),
  ]),
  domain('chat', 'Messenger', [
    group('chat', 'Chat', {
      'chat.use': 'Messenger (own channels only)',
      'chat.mail.send': 'Send email from the messenger through own connected mailbox',
      'chat.channels.manage': 'Create company channels and manage their members',
      'chat.stickers.manage': "Add and remove the company's sticker packs",
      'chat.guests.invite': 'Invite guests from outside the company into chats',
      'chat.urgent.send': 'Send urgent messages through a colleague’s notification pause',
      'chat.compliance.grant': "Grant someone compliance access to other people's chats",
      'chat.compliance.read': "Read other people's chats under a compliance grant",
      'chat.graph.query': 'Ask Merovan across the knowledge graph (owner-only for now)',
      'chat.analytics.view': 'Read messenger analytics: interface events and baseline metrics (owner-only)',
    }),
  ]),
  domain('comms', 'Communications', [
    group('mailbox', 'Mailbox & threads', {
      'comms.view': 'Read the correspondence with project founders',
      'comms.send': 'Write to project founders from a connected mailbox',
    }),
  ]),
  domain('campaigns', 'Ad campaigns', [
    group('campaignPipeline', 'Campaign design pipeline', {
      'campaigns.view': 'See ad campaigns in design and their materials',
      'campaigns.manage': 'Create ad campaigns and take them through their design stages',
    }),
  ]),
  domain('products', 'Products', [
    group('catalog', 'Product catalog', {
      'products.view': 'See the product catalog',
      'products.manage': 'Add and edit products in the catalog',
    }),
  ]),
  domain('meetings', 'Meetings', [
    group('core', 'Meetings', {
      'meetings.use': 'Schedule meetings and open the Meetings section (rows limited to your meetings by RLS)',
      'meetings.invite_external': 'Invite people from outside the company to meetings',
      'meetings.invite_all': 'Invite the whole company to a meeting (inviting a department needs only meetings.use)',
    }),
  ]),
  domain('recordings', 'Meeting recordings', [
    group('core', 'Recordings', {
      'recordings.view': 'Open the Recordings section (rows are limited to your meetings by RLS)',
    }),
  ]),
  domain('media', 'Media', [
    group('channels', 'Communication lines', {
      'media.view': 'Open the Media section and see channels and the publication plan',
      'media.channels.manage': 'Connect and edit media channels and their time slots',
      'media.stats.view': 'See audience and post statistics of media channels',
      'media.assets.manage': 'Upload, edit and delete files in the media library',
    }),
    group('ads', 'Advertising', {
      'media.ads.view': 'See ad campaigns and their results in the Media section',
      'media.ads.manage': 'Manage ad campaigns: enable/pause, budgets (human confirms money actions)',
    }),
    group('ads_readonly', 'Ads and publications (read-only)', {
      'ads.view': 'See ad platform data: campaigns, creatives, audience, history (no money)',
      'ads.spend.view': 'See ad money: spend, budgets, CPM, CPC, cost per lead',
      'ads.sync': 'Start a refresh of data from the ad platforms',
    }),
    group('publications', 'Publications', {
      'media.types.manage': 'Edit publication types and decide who may use them',
      'media.brandguide.manage': 'Edit the brand guide that publications are checked against',
      'media.publications.request': 'Draft publications and submit them for approval',
      'media.publications.approve': 'Approve or reject publications before they go out',
      'media.ideas.manage': 'Accept or reject publication ideas',
      'media.engagement.manage': "Answer and moderate the audience's comments and messages",
    }),
  ]),
  domain('releases', 'Applications', [
    group('releases', 'Mobile builds', {
      'releases.manage': 'Publish mobile app builds and make an update mandatory',
    }),
  ]),
  domain('integrations', 'Integrations', [
    group('connectors', 'Connectors', {
      'integrations.manage': "Set up and disconnect the company's connections to outside systems",
      'connectors.use': 'Connect external apps to own account (chat and tasks under own rights)',
    }),
  ]),
  domain('hats', 'Job instructions', [
    group('hats', 'Hats library', {
      'hats.view': 'Read the library of job instructions',
      'hats.manage': 'Write and edit job instructions and attach them to posts',
    }),
  ]),
  domain('outreach', 'Email outreach', [
    group('outreach', 'Campaigns', {
      'outreach.view': 'See email campaigns and their delivery results',
      'outreach.manage': 'Create and send email campaigns (opt-in only)',
      'outreach.approve': 'Approve or reject email campaigns before they are sent',
    }),
  ]),
  domain('settings', 'Settings', [
    group('references', 'Reference dictionaries', {
      'references.manage': 'Add, edit and archive values of the reference dictionaries',
    }),
    group('company', 'Company settings', {
      'company.manage': 'Company-wide settings (reporting week, …)',
    }),
    group('privacy', 'Privacy and retention', {
      'privacy.retention.manage': 'Set how long personal data is kept before it is removed',
      'privacy.erasure.manage': "Handle requests to erase a person's data (irreversible)",
    }),
  ]),
  domain('rf', 'Business processes', [
    group('rf', 'Routing forms', {
      'rf.view': 'Open the Processes section and act on steps assigned to you',
      'rf.run': 'Start business processes',
      'rf.design': 'Design process templates: steps, fields and transitions',
      'automation.manage': 'Create and edit rules that act automatically on events',
      'rf.admin': "See and intervene in anyone's process runs",
      'rf.delete': 'Delete process runs in any state (irreversible)',
    }),
  ]),
  domain('crm', 'CRM', [
    group('crm', 'Companies and deals', {
      'crm.view': 'See CRM companies, contacts and deals',
      'crm.research':
        'Run partner research and prepare negotiation briefs (also grants collecting and saving correspondence)',
      'crm.participate': 'Participate in explicitly assigned negotiations',
      'crm.manage': 'Create and edit CRM companies, contacts and deals',
      'crm.companies.merge': 'Merge duplicate companies (also grants seeing and editing the CRM)',
      'crm.suppliers.create': 'Add supplier companies (edits nothing else in the CRM)',
      'crm.private.view_own': 'See own private companies (closed to colleagues)',
      'crm.private.view_all': "See everyone's private companies",
      'crm.private.edit_own': 'Edit own private companies',
      'crm.private.edit_all': "Edit everyone's private companies",
      'crm.private.share': 'Make a company private and choose who may see or edit it',
      'crm.admin': 'Set up the CRM: pipelines, stages, custom fields and settings',
      'crm.bank_accounts.view': 'See the bank details of companies',
      'crm.bank_accounts.manage': 'Add and change the bank details of companies',
      'crm.brief.view': 'Read company briefs and the facts they propose',
      'crm.brief.apply': 'Accept or reject the facts proposed for a company card',
      'crm.brief.refresh': 'Ask the AI agent for a fresh company brief',
      'crm.market_map.view': 'See the market map and its ratings',
      'crm.correspondence.collect': 'Start collecting the correspondence with a company',
      'crm.correspondence.record': "Save summaries of correspondence to a company's history",
    }),
  ]),
  domain('hr', 'HR / Contracts', [
    group('hr', 'Employee contracts', {
      'hr.view': "See employees' cards and contracts (pay and personal details need their own rights)",
      'hr.manage': "Create and edit employees' cards, contracts and HR documents",
      'hr.compensation.view': "See employees' pay terms",
      'hr.compensation.manage': "Set and change employees' pay terms",
      'hr.details.view': "See employees' personal details",
      'hr.details.manage': "Edit employees' personal details",
      'hr.audit.view': 'See who has opened or changed HR records',
      'hr.analytics.view': 'See aggregate people metrics (no names)',
      'hr.absences.view': 'See the leave and other absences of all employees',
      'hr.absences.manage': "Record, approve and cancel employees' absences",
      'hr.acts.view': "See contractors' work acts",
      'hr.acts.manage': 'Prepare work acts and send them for approval',
      'hr.acts.review_legal': 'Approve or return work acts for the legal department',
      'hr.acts.review_accounting': 'Approve or return work acts for accounting',
      'hr.acts.review_finance': 'Approve or return work acts for the finance department',
    }),
  ]),
  domain('learn', 'Learning', [
    group('learn', 'Learning', {
      'learn.view': 'Take the guided tours of the platform',
    }),
  ]),
  domain('help', 'Help center', [
    group('help', 'Help center', {
      'help.view': 'Read the help articles',
    }),
  ]),
  domain('feedback', 'Feedback', [
    group('feedback', 'System feedback', {
      'feedback.view': 'Read the feedback that staff send about the platform',
      'feedback.manage': 'Triage feedback reports and answer those who sent them',
    }),
  ]),
  domain('councils', 'Councils', [
    group('councils', 'Collegial bodies', {
      'councils.view': 'See councils, their sessions and resolutions',
      'councils.secretary': 'Act as council secretary: prepare agendas and keep the minutes',
      'councils.decide': 'Decide agenda items and pass council resolutions',
      'councils.manage': 'Create councils and appoint their members',
    }),
  ]),
  domain('initiatives', 'Initiatives', [
    group('initiatives', 'Employee initiatives', {
      'initiatives.submit': 'Submit initiatives and follow what becomes of them',
    }),
  ]),
  domain('academy', 'Academy', [
    group('courses', 'Courses & learning', {
      'academy.course.manage': 'Create, edit and publish courses and change academy settings',
      'academy.enrollment.manage': 'Enroll anyone in courses and decide requests for access',
      'academy.enrollment.assign_team': 'Assign courses to own subordinates',
      'academy.progress.view_all': 'See the progress of all learners',
      'academy.assignment.grade': "Review and grade learners' answers",
      'academy.review.oversee': 'Receive escalations when answers wait for review past twice the deadline',
      'academy.classroom.host': 'Host online classes',
      'academy.certification': 'Certification department: enter classes hidden, listen to calls',
    }),
  ]),
  domain('qualification', 'Qualifications', [
    group('core', 'Qualification contour', {
      'qualification.view': 'See qualifications and who holds them',
      'qualification.manage': 'Define qualifications, their levels and what each post requires',
      'qualification.approve': 'Decide qualification reports and grant or revoke qualifications',
    }),
  ]),
];

/** A key of the catalogue. Its first word need not be its domain: "users.view" lies in "access". */
export type Capability = (typeof domains)[number]['groups'][number]['capabilities'][number]['key'];
/**
 * The literal first arguments of the domain calls, joined into one union: 'manufacturing' |
 * 'surveys' | 'access' and so on. It serves as the key type of capabilityDomainBlocks, which is
 * how a new domain without a heading becomes a type error. It could not be worked out from the
 * keys of the rights: the 'access' domain holds rights that begin with users, roles and security,
 * and 'settings' holds ones that begin with references, company and privacy. Group keys such as
 * 'section' play no part in it.
 */
export type CapabilityDomainKey = (typeof domains)[number]['key'];

/**
 * The uniform shape of the pairs that group builds. There the key type is narrow, for example
 * 'flow.view' | 'flow.manage' for the boards of 'flow'; here it is the whole union, so entries of
 * different groups fit in one array. The narrow type is assignable to the wide one, which is why
 * no cast is needed when the catalogue is assigned. An entry does not say which group or domain it
 * came from; that is known only from its place in the tree.
 */
export interface CapabilityEntry {
  /**
   * This string is what a role stores, so changing it amounts to retiring one right and adding
   * another. 'surveys.contacts.view' shows the outcome for the old key: it is outside this union,
   * isCapability answers false for it, capabilityLabel gives back the bare key, and
   * retiredCapabilities keeps it with its stamp. Rewording the label has none of these effects, so
   * a change of wording alone should leave the key as it is.
   */
  readonly key: Capability;
  /**
   * Must differ from the label of every other right, in any domain, or the test fails: an
   * administrator choosing by label could not tell the two apart. Near neighbours need care, such
   * as 'See all supplier invoices' and 'See only own supplier invoices (created by me or in my
   * charge)'. Phrases such as 'also grants' or 'no umbrella includes this' are plain text here.
   * The catalogue has no field that links one right to another, so when the reach of a right
   * changes, its label has to be changed by hand.
   */
  readonly label: string;
}

/**
 * The middle level of the tree. Its key is a plain string because group takes that argument as
 * string and not as a type parameter, so the compiler does not notice a misspelt group key.
 * 'section' occurs under 'utm', 'design', 'packaging' and others, and 'core' under both 'projects'
 * and 'meetings'; code that needs to identify a group has to use the domain key with it, as in
 * 'utm' plus 'section'. Nor is the key a prefix of the rights inside: 'ads_readonly' holds
 * 'ads.view', 'ads.spend.view' and 'ads.sync'.
 */
export interface CapabilityGroup {
  /** Unique within its domain only. */
  readonly key: string;
  /**
   * Need not be unique, unlike the label of a right. 'Section' is used in several domains, and a
   * group may bear the same label as its domain, as 'Learning' and 'Help center' do. The test on
   * distinct labels looks at rights only, so such repeats pass. The text therefore makes sense
   * only beneath the label of its domain and cannot identify the group.
   */
  readonly label: string;
  /**
   * Stands in the order of the properties in the object passed to group: 'flow.view', then
   * 'flow.manage' for the boards of 'flow'. That order carries on into allCapabilities, so moving
   * a line within a group moves the right there as well. The type permits an empty list; such a
   * group would add nothing to allCapabilities but would still appear in the catalogue. A key
   * belongs in one group only, even when its subject touches two.
   */
  readonly capabilities: readonly CapabilityEntry[];
}

/**
 * The outer level of the tree: domains hold groups, and groups hold rights. This is a looser type
 * than the one the domain helper returns, since any domain key may go with any groups. The
 * compiler therefore cannot tell from it that 'utm.view' lies under 'utm'; code that wants to know
 * has to search the tree at run time. The display heading is not stored here either. It is found
 * by looking up the key in capabilityDomainBlocks.
 */
export interface CapabilityDomain {
  /**
   * Leads to the heading of the domain: 'crm' gives 'marketing' in capabilityDomainBlocks, and
   * 'manufacturing' gives 'finance'. As the type is the union and not string, that lookup has an
   * answer for each domain and needs no case for a missing one. Keep the keys distinct when adding
   * a domain. Two equal keys would merge into one member of the union, the record of headings
   * would still compile, and the test compares rights, not domains.
   */
  readonly key: CapabilityDomainKey;
  /**
   * Text for display, which can be far from the key: 'rf' is labelled 'Business processes' and
   * 'ops' is labelled 'Operations'. It can also coincide with a label elsewhere, as 'Applications'
   * names both the 'releases' domain and the 'leads' group of 'intake'. Compare domains by key and
   * use this only for showing them. capabilityLabel does not find it, because the lookup holds
   * rights alone: capabilityLabel('crm') returns 'crm', not 'CRM'.
   */
  readonly label: string;
  /**
   * In the order in which they were passed to the domain helper. Rights hang on groups and never
   * directly on a domain, so even a domain with a single right has a group around it, as
   * 'packaging' does for 'packaging.view'. Code that walks the tree can thus rely on the same
   * three levels everywhere. The tuple inferred for each domain becomes a plain list here, so the
   * type no longer tells how many groups a domain has.
   */
  readonly groups: readonly CapabilityGroup[];
}

/**
 * The form of the list that other modules import. The annotation does two jobs: it checks that
 * what the two helpers built fits the interfaces, and it replaces a very long inferred type with
 * one uniform shape. The literal keys survive this, since Capability and CapabilityDomainKey are
 * read from domains and not from here. The order is that of the list above, beginning with
 * 'manufacturing' and ending with 'qualification'. It is not the order of the headings, where
 * 'tasks' comes first, so a view arranged by heading has to take its order from
 * capabilityBlockOrder and capabilityDomainBlocks.
 */
export const capabilityCatalog: readonly CapabilityDomain[] = frozen(domains);

/**
 * Flattens the tree in two steps, since flatMap removes one level at a time: domains to groups,
 * then groups to rights. Order is kept, so the result begins with 'manufacturing.view',
 * 'manufacturing.demand.view' and 'manufacturing.plan' and ends with 'qualification.approve'.
 * Repeated keys are not dropped, and that is what allows the test to find them in allCapabilities.
 * The work is done once, when the module loads. The elements are the entry objects of the
 * catalogue itself and not copies, so they must not be altered through this list.
 */
const entries = capabilityCatalog.flatMap(({ groups }) => groups).flatMap(({ capabilities }) => capabilities);
/**
 * The lookup behind isCapability and capabilityLabel. Its key type is string and not Capability,
 * so that both can ask about arbitrary text. A Map finds only what was put into it, so
 * 'constructor' is absent, whereas a plain object would find that name on its prototype. Keys are
 * compared exactly: 'chat.use' is found, 'Chat.use' and ' chat.use' are not. If a key occurred
 * twice, the later label would silently replace the earlier one, so uniqueness has to be tested on
 * allCapabilities and could not be seen here.
 */
const labels = new Map<string, string>(entries.map(({ key, label }) => [key, label]));

/** In catalogue order. */
export const allCapabilities: readonly Capability[] = frozen(entries.map(({ key }) => key));

/** Keys that stored roles may still hold, each with the stamp of its retirement (year to second, in digits). */
export const retiredCapabilities = frozen({ 'surveys.contacts.view': '20270704090000' });

/** False for the wildcard and for retired keys. */
export const isCapability = (key: string): key is Capability => labels.has(key);

/** A text that names no capability is its own label. */
export const capabilityLabel = (key: string) => labels.get(key) ?? key;
