import react from '@vitejs/plugin-react';
import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    reporters: ['default', './tooling/countReporter.ts'],
    projects: [
      {
        plugins: [react()],
        test: {
          name: 'unit',
          environment: './tooling/unitTestPage.ts',
          include: ['{src,back-office,tooling}/**/*.test.{ts,tsx}'],
          restoreMocks: true,
          unstubGlobals: true,
          // Patient: a machine that builds and browses at the same time is slow.
          testTimeout: 20_000,
          setupFiles: 'tooling/unitTestSetup.ts',
          maxWorkers: '100%',
        },
      },
      {
        test: {
          name: 'browser',
          environment: 'node',
          include: ['tests/**/*.test.ts'],
          globalSetup: 'tests/support/browserServer.ts',
          setupFiles: 'tests/support/journeyClock.ts',
          // As patient as each step (tests/support/patience.ts), so that one which hangs fails first, and says which it was.
          testTimeout: 600_000,
          expect: { poll: { timeout: 60_000 } },
          hookTimeout: 120_000,
          // A page and its browser keep more than one core busy.
          maxWorkers: '75%',
          // After the unit tests, which say sooner what is wrong.
          sequence: { groupOrder: 1 },
        },
      },
    ],
  },
});
