import { defineConfig } from 'vitest/config';

// Our own packages are used as source here, not as the JavaScript that others install.
const conditions = ['@tallora/source', 'node', 'import', 'module', 'default'];

export default defineConfig({
  resolve: { conditions },
  ssr: { resolve: { conditions } },
  test: {
    exclude: ['**/node_modules/**', '**/dist/**'],
    // Tests that read megabytes take a second or two, and many times that on a busy machine.
    testTimeout: 30_000,
    projects: [
      { extends: true, test: { name: 'app', include: ['{client,design-tokens,local,tools}/**/*.test.ts'] } },
      // The contracts hold no state, so their test files can share the modules in place of building every schema anew.
      { extends: true, test: { name: 'contracts', include: ['contracts/**/*.test.ts'], isolate: false } },
    ],
  },
});
