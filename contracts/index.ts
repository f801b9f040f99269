export * from './base-calls/index.ts';
export * from './platform/index.ts';
