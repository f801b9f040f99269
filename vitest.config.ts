import { defineConfig } from 'vitest/config';

// Our own packages are used as source here, not as the JavaScript that others install.
const conditions = ['@tallora/source', 'node', 'import', 'module', 'default'];

export default defineConfig({
  resolve: { conditions },
  ssr: { resolve: { conditions } },
  test: {
    include: ['{client,contracts,design-tokens,local,tools}/**/*.test.ts'],
    exclude: ['**/node_modules/**', '**/dist/**'],
  },
});
