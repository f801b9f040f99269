export * from './base-calls/index.ts';
export * from './crm/index.ts';
export * from './finance-documents/index.ts';
export * from './mail-media/index.ts';
export * from './manufacturing/index.ts';
export * from './platform/index.ts';
export * from './surveys/index.ts';
export * from './work/index.ts';
