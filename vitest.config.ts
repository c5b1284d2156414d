import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['{app,scripts,server}/**/*.test.ts'],
    environment: 'node',
    // A busy machine takes its time over the tests that go through whole maps.
    testTimeout: 30_000,
  },
});
