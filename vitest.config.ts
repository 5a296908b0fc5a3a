import { defineConfig } from 'vitest/config';

// Pages in tests add script elements that needn't load anything.
const environmentOptions = { happyDOM: { settings: { handleDisabledFileLoadingAsSuccess: true } } };

export default defineConfig({
  test: {
    projects: [
      {
        test: {
          name: 'rules',
          // Threads start faster than processes.
          pool: 'threads',
          environmentOptions,
          // A long limit, so that a busy machine doesn't fail a test.
          testTimeout: 60_000,
          include: ['**/*.test.ts'],
          exclude: ['**/*.browser.test.ts', 'node_modules/**', 'dist/**', '.cache/**'],
        },
      },
      {
        test: {
          name: 'browser',
          include: ['**/*.browser.test.ts'],
          exclude: ['node_modules/**', 'dist/**', '.cache/**'],
          // These tests play whole games by taps.
          testTimeout: 120_000,
          hookTimeout: 60_000,
          // They depend on chance and on how busy the machine is. The summary names each that needed its second try.
          retry: 1,
          maxWorkers: 4,
          // Files that run in one process share its browser.
          isolate: false,
          // Run after the quick tests, because the browser needs the processor to itself.
          sequence: { groupOrder: 1 },
        },
      },
    ],
  },
});
