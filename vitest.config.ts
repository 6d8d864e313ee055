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
          environment: 'happy-dom',
          include: ['{src,back-office,tooling}/**/*.test.{ts,tsx}'],
          restoreMocks: true,
          unstubGlobals: true,
          // Patient: a machine that builds and browses at the same time is slow.
          testTimeout: 20_000,
          setupFiles: 'tooling/unitTestSetup.ts',
        },
      },
      {
        test: {
          name: 'browser',
          environment: 'node',
          include: ['tests/**/*.test.ts'],
          globalSetup: 'tests/support/browserServer.ts',
          setupFiles: 'tests/support/journeyClock.ts',
          // Patient, as above; a step that hangs fails sooner, and says which it was.
          testTimeout: 150_000,
          expect: { poll: { timeout: 15_000 } },
          hookTimeout: 60_000,
          maxWorkers: 4,
          // After the unit tests, which say sooner what is wrong.
          sequence: { groupOrder: 1 },
        },
      },
    ],
  },
});
