import { defineConfig } from 'vitest/config';

// Pages under test add scripts that needn't load.
const environmentOptions = { happyDOM: { settings: { handleDisabledFileLoadingAsSuccess: true } } };

export default defineConfig({
  test: {
    projects: [
      {
        test: {
          name: 'rules',
          // They start sooner than processes.
          pool: 'threads',
          environmentOptions,
          // Generous: a busy machine must not fail a test.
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
          // Whole games are played by taps.
          testTimeout: 120_000,
          hookTimeout: 60_000,
          // They play against chance and a busy machine. The summary names each that needed its second try.
          retry: 1,
          maxWorkers: 4,
          // Files that run in one process share its browser.
          isolate: false,
          // After the quick tests: the browser needs the processor to itself.
          sequence: { groupOrder: 1 },
        },
      },
    ],
  },
});
