import type { TestProject } from 'vitest/node';
import { launchBrowser } from './chromium';

declare module 'vitest' {
  export interface ProvidedContext {
    browserEndpoint: string;
  }
}

/** Starts the one browser that serves all test files; each opens contexts of its own. */
export default async function setup(project: TestProject): Promise<() => Promise<void>> {
  const server = await launchBrowser();
  project.provide('browserEndpoint', server.wsEndpoint());
  return () => server.close();
}
