import { existsSync, mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { delimiter, join, resolve } from 'node:path';
import { type BrowserServer, chromium } from 'playwright-core';

const BROWSER_NAMES = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome-stable',
  'google-chrome',
  'microsoft-edge',
];

type LaunchOptions = NonNullable<Parameters<typeof chromium.launchServer>[0]>;

/** The browser that the npm package carries: the same for everybody, no installation, Linux x64 only. */
async function packagedBrowser(): Promise<LaunchOptions> {
  if (process.platform !== 'linux' || process.arch !== 'x64') throw new Error('not packaged for this machine');
  // Unpacked once for all runs, because it weighs 200 MB; unpacked again when a run was cut off in the middle of it.
  const folder = resolve('node_modules/.cache/browser');
  const doneMark = join(folder, 'unpacked');
  if (!existsSync(doneMark)) rmSync(folder, { recursive: true, force: true });
  mkdirSync(join(folder, 'fonts'), { recursive: true });
  writeFileSync(
    join(folder, 'fonts.conf'),
    `<?xml version="1.0"?><!DOCTYPE fontconfig SYSTEM "fonts.dtd"><fontconfig>
<dir>/usr/share/fonts</dir><dir>${folder}/fonts</dir><cachedir>${folder}/font-cache</cachedir>
<alias><family>sans-serif</family><prefer><family>DejaVu Sans</family></prefer></alias></fontconfig>`,
  );
  // The package unpacks to fixed names below TMPDIR, and leaves libraries out unless it believes to be in the cloud.
  const before = { TMPDIR: process.env.TMPDIR, AWS_EXECUTION_ENV: process.env.AWS_EXECUTION_ENV };
  Object.assign(process.env, { TMPDIR: folder, AWS_EXECUTION_ENV: 'AWS_Lambda_nodejs20.x' });
  try {
    const { default: packaged } = await import('@sparticuz/chromium');
    const executablePath = await packaged.executablePath();
    writeFileSync(doneMark, '');
    return {
      executablePath,
      env: { ...process.env, FONTCONFIG_FILE: join(folder, 'fonts.conf') } as LaunchOptions['env'],
    };
  } finally {
    for (const [name, value] of Object.entries(before)) {
      if (value === undefined) delete process.env[name];
      else process.env[name] = value;
    }
  }
}

/** A browser for the tests, from the first source that launches one. */
export async function launchBrowser(args: string[] = []): Promise<BrowserServer> {
  const onPath = (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder) => BROWSER_NAMES.map((name) => ({ executablePath: join(folder, name) })));
  const sources: (() => Promise<LaunchOptions> | LaunchOptions)[] = [
    ...(process.env.CHROMIUM ? [() => ({ executablePath: process.env.CHROMIUM })] : []),
    packagedBrowser,
    ...onPath.map((options) => () => options),
    () => ({}),
    () => ({ channel: 'chrome' }),
    () => ({ channel: 'msedge' }),
  ];
  for (const source of sources) {
    try {
      return await chromium.launchServer({ ...(await source()), args });
    } catch {
      // The next source may have a browser that starts.
    }
  }
  throw new Error('No browser starts here: install Chromium, or name one in the setting CHROMIUM.');
}
