import { parse } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { HtmlTagDescriptor, Plugin, Rolldown } from 'vite';
import { CHOSEN_SCREENS, EVERYDAY_SCREENS, isEngine } from './chunkGroups.ts';

const LIMIT_KB = 300;
const MOST_SCRIPTS = 6;

type Chunk = Rolldown.OutputChunk;

const chunksOf = (bundle: Rolldown.OutputBundle) => Object.values(bundle).filter((file) => file.type === 'chunk');

/** The given scripts and all that they import. */
function withImports(first: readonly Chunk[], bundle: Rolldown.OutputBundle): Chunk[] {
  const scripts = new Set(first);
  for (const script of scripts) {
    for (const name of script.imports) if (bundle[name]?.type === 'chunk') scripts.add(bundle[name]);
  }
  return [...scripts];
}

const firstScripts = (bundle: Rolldown.OutputBundle) =>
  withImports(
    chunksOf(bundle).filter((chunk) => chunk.isEntry),
    bundle,
  );

/**
 * Fails the build when what a page loads before it shows outgrows its limit or holds a heavy engine, and names a screen
 * in too many files.
 */
export function downloadLimits({ page }: { page: string }): Plugin {
  return {
    name: 'download-limits',
    apply: 'build',
    generateBundle(_options, bundle) {
      const first = firstScripts(bundle);
      const kilobytes = first.reduce((sum, script) => sum + gzipSync(script.code).length, 0) / 1000;
      const text = `${page}: ${kilobytes.toFixed(0)} kB of JavaScript (gzip) in ${first.length} files before it shows, limit ${LIMIT_KB} kB`;
      if (kilobytes > LIMIT_KB) this.error(text);
      const engine = first.flatMap((script) => script.moduleIds).find(isEngine);
      if (engine) this.error(`${page} waits for a heavy engine: ${engine}`);
      this.info(text);

      const isCounted = (script: Chunk) =>
        !first.includes(script) && script.name !== 'home' && !script.moduleIds.some(isEngine);
      for (const screen of chunksOf(bundle).filter((chunk) => chunk.isDynamicEntry)) {
        const names = withImports([screen], bundle)
          .filter(isCounted)
          .map((script) => script.name);
        if (names.length > MOST_SCRIPTS)
          this.warn(`${screen.name} comes in ${names.length} files: ${names.join(', ')}`);
      }
    },
  };
}

/** Writes the files of the everyday screens into the page, since only the build knows their names. */
export function everydayFiles(): Plugin {
  const screens: string[] = [];
  const chosen: string[] = [];
  return {
    name: 'everyday-files',
    apply: 'build',
    moduleParsed(module) {
      if (EVERYDAY_SCREENS.test(module.id)) screens.push(...module.dynamicallyImportedIds);
      if (CHOSEN_SCREENS.test(module.id)) chosen.push(...module.dynamicallyImportedIds);
    },
    transformIndexHtml: {
      order: 'post',
      handler(_html, { bundle = {} }) {
        const first = firstScripts(bundle);
        const isLight = (screen: Chunk) => !withImports([screen], bundle).some((one) => one.moduleIds.some(isEngine));
        const listOf = (name: string, ids: string[]): HtmlTagDescriptor => {
          const wanted = chunksOf(bundle).filter((chunk) =>
            ids.some((id) => chunk.facadeModuleId === id || id in chunk.modules),
          );
          for (const heavy of wanted.filter((one) => !isLight(one))) {
            this.warn(`${heavy.name} is not fetched ahead: load what needs a heavy engine with lazyComponent`);
          }
          const scripts = withImports(wanted.filter(isLight), bundle).filter((script) => !first.includes(script));
          const files = scripts.flatMap((script) => [script.fileName, ...(script.viteMetadata?.importedCss ?? [])]);
          const content = files.map((file) => `/${file}`).join(' ');
          return { tag: 'meta', attrs: { name, content }, injectTo: 'head' };
        };
        return [listOf('everyday-files', screens), ...chosen.map((id) => listOf(`files-of-${parse(id).name}`, [id]))];
      },
    },
  };
}
