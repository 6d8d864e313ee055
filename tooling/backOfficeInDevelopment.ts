import type { Plugin } from 'vite';

type BackOfficeModule = typeof import('../back-office/backOffice');
type PagesModule = typeof import('../back-office/pages');

/** Serves the back office stand-in from Vite's own server, so that pages and API share one origin. */
export function backOfficeInDevelopment(): Plugin {
  return {
    name: 'back-office-in-development',
    apply: 'serve',
    async configureServer(server) {
      if (process.env.VITEST) return;
      const { createBackOffice } = (await server.ssrLoadModule('/back-office/backOffice.ts')) as BackOfficeModule;
      const office = createBackOffice();
      server.middlewares.use((request, response, next) => {
        if (!office.handle(request, response)) next();
      });
      // A socket that the office does not take is Vite's own.
      server.httpServer?.on('upgrade', office.upgrade);
    },
    async transformIndexHtml(html, { server }) {
      if (!server) return html;
      const { withOwnServerAddress } = (await server.ssrLoadModule('/back-office/pages.ts')) as PagesModule;
      return withOwnServerAddress(html);
    },
  };
}
