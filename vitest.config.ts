import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: { include: ['{app,scripts,server}/**/*.test.ts'], environment: 'node' },
});
