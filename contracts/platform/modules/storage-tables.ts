/**
 * Turns each module's blank-separated block of table names into an array and maps the module's key
 * to it. The trim comes first because a block opens and closes with a line break, which split
 * would otherwise turn into an empty name at each end; 'help_articles help_votes' becomes two
 * names. Duplicates are kept, and an empty block would give one empty name, not an empty list.
 * ProductModuleKey is derived from the keys of the map, so adding or renaming one changes that
 * type. A prefix does not settle the owner: tg_task_messages belongs to tasks, tg_rf_messages to
 * processes and tg_entity_messages to core.
 */
const names = (separatedByBlanks: string) => separatedByBlanks.trim().split(/\s+/);

/** The storage tables that each product module owns. */
export const tablesByModule = {
  manufacturing: names(`
    distribution_reports distribution_access_grants distribution_product_links manufacturing_items manufacturing_recipes
    manufacturing_sales_plans manufacturing_sales_plan_approvals manufacturing_orders manufacturing_order_lines
    manufacturing_order_promises manufacturing_order_tail_policies manufacturing_jobs manufacturing_job_members
    manufacturing_lots manufacturing_lot_links manufacturing_operations manufacturing_timers procurement_orders
    procurement_lines manufacturing_supplier_terms manufacturing_sync_jobs manufacturing_test_receipts
    manufacturing_accounting_snapshots manufacturing_accounting_documents manufacturing_accounting_document_lines
    manufacturing_accounting_links manufacturing_analytics_periods manufacturing_analytics_items
    manufacturing_analytics_facts manufacturing_stock_daily manufacturing_accounting_series
    manufacturing_accounting_closing_dates manufacturing_accounting_counterparties
    manufacturing_accounting_document_states manufacturing_operation_movements
  `),
  surveys: names(`
    survey_studies survey_questionnaires survey_versions survey_waves survey_sources survey_respondents survey_contacts
    survey_sessions survey_turns survey_access_tokens survey_voice_runs survey_interview_events
    survey_question_playbacks survey_clip_certificates survey_voice_fragments survey_audio_segments
    survey_interviewer_audio survey_clip_jobs survey_test_invites survey_admissions survey_otp_challenges
    survey_result_sessions survey_personal_results survey_resume_jobs survey_misuse_assessments survey_misuse_sources
    survey_misuse_cooldowns survey_session_retention survey_storage_operations survey_identity_cutoffs survey_answers
    survey_question_results survey_result_audio survey_categories survey_category_answers survey_processing_runs
    survey_transcriptions survey_budget_alerts survey_budget_reconciliations survey_source_visits
    survey_source_qualifications survey_visit_steps survey_reports
  `),
  core: names(`
    agent_budgets agent_runs analytics_snapshots audit_log audit_read_scopes automation_fires automation_rules
    company_settings connectors consent_events cron_health cron_runs cron_schedules erasure_requests events
    external_refs failed_events graph_backfill_state link_previews live_topic_caps message_threads messages
    notification_prefs notification_rules notifications perf_samples perf_stat_cursor planner_items reference_values
    retention_policies role_permissions roles saved_views snapshot_runs tg_entity_messages translation_dnt_terms
    translation_glossary ui_events user_capabilities user_preferences presence_away_marks user_roles user_telegram users
    wake_state web_push_subscriptions
  `),
  help: names('help_articles help_votes'),
  feedback: names('feedback_reports'),
  tasks: names(`
    tasks task_board_placements task_command_receipts task_calendar_events task_checklist task_collaborators
    task_dependencies task_program_conditions task_program_outcomes task_entity_links task_guest_links task_records
    tg_task_messages contractors non_execution_logs
  `),
  messenger: names(`
    app_releases call_declines call_participants call_sessions call_transcript_segments chat_access_audit
    chat_access_grants chat_announcement_rules chat_attention_state chat_bots chat_call_rings chat_call_tokens
    chat_channel_members chat_channels chat_folders chat_guests chat_invites chat_media_jobs chat_message_translations
    chat_messages chat_poll_votes chat_polls chat_post_views chat_push_queue chat_push_shown chat_push_tokens
    chat_reactions chat_read_cursors chat_reply_overdue_log chat_sticker_packs chat_stickers chat_urgent_sends
    chat_user_sticker_packs message_task_claims comm_connections mobile_app_version_hits chat_digest_sends
  `),
  planning: names('battle_plans calendar_busy_slots critical_programs program_health program_settings'),
  flow: names(`
    boards board_card_attachments board_card_comments board_card_field_values board_card_links board_card_steps
    board_card_transitions board_card_watchers board_cards board_fields board_lists board_members board_views
  `),
  processes: names(`
    rf_fields rf_run_step_log rf_run_steps rf_runs rf_step_votes rf_steps rf_templates rf_transitions tg_rf_messages
  `),
  initiatives: names(`
    agenda_items council_bodies council_members council_resolutions council_sessions initiative_dialog_turns
    initiative_settings initiatives open_questions
  `),
  documents: names(`
    documents user_documents document_provider_connections document_provider_oauth_attempts document_provider_operations
  `),
  video: names(`
    caption_guest_viewers caption_sessions caption_templates caption_viewers meeting_external_passes meeting_guest_links
    meeting_join_requests meeting_minute_tasks meeting_minutes meeting_minutes_deliveries meeting_participants
    meeting_recording_tracks meeting_recordings meeting_reminders_sent meeting_responses meeting_transcribe_jobs
    meetings webinar_attendees webinar_decks webinar_external_clients webinar_interactions webinar_language_channels
    webinar_qa_questions webinar_recording_tracks webinar_recordings webinar_registrations webinar_series
    webinar_series_registrations webinar_session_outcomes webinar_slide_timeline_events webinar_slides webinar_speakers
    webinar_stage_requests webinar_step_checkins webinar_transcript_utterances webinar_word_cloud_clusters webinars
    zoom_connection
  `),
  crm: names(`
    contact_channels contacts crm_shared_mail crm_mail_publications crm_mail_source_links crm_negotiation_reports
    crm_markets crm_negotiations crm_negotiation_members crm_negotiation_updates crm_negotiation_commands crm_activities
    crm_addresses crm_categories crm_companies crm_company_categories crm_company_contacts crm_deals crm_lost_reasons
    crm_pipelines crm_position_langs crm_stages crm_views lead_materials lead_records screening_ai_drafts screening_bots
    screening_chat_messages screening_conversions screening_events screening_goals screening_leads screening_link_clicks
    screening_media screening_passes screening_rate_limit_log screening_sales_reps screening_script_lines
    screening_sessions screening_speakers screening_survey_answers screening_surveys screening_tg_entries
    screening_touches screening_view_progress screening_viewers screening_watch_spans screenings
  `),
  media: names(`
    utm_channels utm_links ad_accounts ad_activities ad_ads ad_campaigns ad_campaigns_ext ad_creatives
    ad_facts_breakdown ad_facts_daily ad_reach_periods ad_name_rules ad_segments ad_sets ad_signal_rules ad_signals
    ad_sync_runs bio_pages campaign_artifacts campaign_stage_templates channel_stats_daily channel_time_slots
    media_assets media_engagement_items media_external_posts media_post_stats media_publications product_tracks products
    publication_checks publication_formats publication_ideas publication_labels publication_type_grants
    publication_types
  `),
  outreach: names(`
    brand_kits email_messages email_restricted_deliveries email_restricted_suppressions email_delivery_receipts
    email_suppressions outreach_audience_daily outreach_automation_fires outreach_automations outreach_campaigns
    outreach_email_images outreach_engagement_last outreach_recipients outreach_templates
  `),
  finance: names(`
    employer_entities fp_asset_actuals fp_asset_operations fp_asset_period_balances fp_assets fp_advances
    fp_advance_card_months fp_advance_expenses fp_advance_movements fp_bill_approvals fp_bill_payments fp_bills
    fp_budget_lines fp_budget_periods fp_currencies fp_currency_rates fp_customer_invoice_payments fp_customer_invoices
    fp_debt_depth_history fp_entity_currencies fp_expense_categories fp_expense_position_grants fp_fund_debts fp_funds
    fp_goals fp_income_categories fp_income_fund_rules fp_ledgers fp_payment_types fp_payroll_adjust
    fp_payroll_adjust_types fp_payroll_assign fp_payroll_lines fp_payroll_runs fp_payroll_schemes fp_periods
    fp_person_pay fp_po_payments fp_purchase_orders fp_register_elements fp_registers fp_reject_reasons
    fp_report_categories fp_statement_files fp_mail_sources fp_mail_leases fp_stock_cards fp_tax_rates
    fp_wallet_snapshots fp_wallet_sync_state fp_wallet_tokens fp_wallet_transfers fp_wallets fp_crypto_addresses
    fp_lk_wallet_links payroll_access_log
  `),
  'investment-finance': names(`
    merovan_balance_snapshots merovan_bonus_accruals merovan_export_downloads merovan_exports merovan_income_map
    merovan_installment_payments merovan_installments merovan_instrument_registry merovan_partner_sources
    merovan_partners merovan_partners_daily merovan_quarantine merovan_subscription_events merovan_subscriptions
    merovan_transactions merovan_wallet_topups merovan_withdrawal_batches merovan_withdrawals
  `),
  'contractor-acts': names('hr_act_approvals hr_act_templates hr_acts'),
  qualifications: names(`
    person_qualifications position_qualifications qualification_levels qualification_reports qualifications
  `),
  org: names(`
    assignments hat_documents hat_folders org_units positions saved_stat_view stat_auto_sources stat_condition_records
    stat_values stats
  `),
  hr: names(`
    hr_absence_types hr_absences hr_access_log hr_calendar_days hr_compensation hr_contracts hr_document_templates
    hr_documents hr_pay_schedule hr_person_access hr_person_comments hr_person_details hr_person_field_values
    hr_person_fields hr_reminders hr_wording_rules person_blog_comments person_blog_posts person_materials person_photos
    person_profile_links person_socials persons
  `),
  learning: names('tour_progress'),
  academy: names(`
    academy_access_close_reasons academy_access_requests academy_assignment_keys academy_assignments
    academy_certificates academy_class_waitlist academy_hidden_learners academy_instructor_courses academy_host_spans
    academy_lead_spans academy_instructors academy_classroom_slots academy_classrooms academy_comment_templates
    academy_consent_log academy_course_audience academy_class_nudges academy_course_reopen_log academy_course_reopens
    academy_course_sections academy_courses academy_dictionaries academy_dictionary_entries academy_drawings
    academy_enrollments academy_learning_paths academy_lesson_openings academy_lesson_progress academy_lessons
    academy_live_sessions academy_pair_runs academy_point_adjustments academy_point_credits academy_point_items
    academy_path_assignments academy_path_courses academy_questions academy_quiz_attempts academy_quizzes
    academy_review_undo academy_session_messages academy_session_participants academy_report_requests
    academy_report_targets academy_slot_bookings academy_slot_log academy_slot_pins academy_slot_skips
    academy_step_credits academy_step_openings academy_student_access_log academy_student_mail academy_student_entries
    academy_student_events academy_student_notes academy_student_questions academy_student_reports academy_students
    academy_study_claims academy_study_last_tick academy_study_time academy_drawing_messages academy_answer_signals
    academy_review_suggestions academy_submission_messages academy_submissions academy_video_progress
  `),
  'invest-pipeline': names(`
    assessments comm_account_secrets comm_accounts comm_messages comm_threads comms_channels committee_decisions
    content_assets contracts dd_cases due_diligence_checks financial_models investment_products legal_audit_findings
    legal_company_checks legal_company_documents legal_document_todos legal_documents legal_draft_versions legal_drafts
    legal_entities legal_entity_fields legal_gate_decisions legal_intake_sessions legal_licenses legal_marks
    legal_masking_map legal_matter_kinds legal_matters legal_role_runs offers pitch_audits pitch_email_events
    pitch_happenings pitch_intake_links pitch_intakes pitch_invites pitch_leads pitch_rate_limit_log projects
    scoring_results storefront_handoffs translation_brand_rules translation_cache translation_daily_reports
    translation_document_jobs translation_documents translation_error_reports translation_fx_rates
    translation_golden_runs translation_jobs translation_llm_calls translation_maintenance_jobs translation_memory
    translation_quality_events translation_segment_translations translation_segments translation_service_state
    understanding_materials
  `),
  design: names(`
    brand_guide_rules brands cliche_stoplist design_content_types design_job_versions design_jobs design_templates
  `),
  integrations: names(`
    bridge_inbox connector_auth_codes connector_clients connector_grants connector_requests connector_sessions
    connector_tokens connector_webhook_queue google_account_secrets google_accounts
  `),
};
