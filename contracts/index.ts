export * from './base-calls/base-types.ts';
export * from './base-calls/language-schema.ts';
export * from './base-calls/languages.ts';
