import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Duplex } from 'node:stream';
import { type BackOffice, createBackOffice } from './backOffice';
import { insideHost } from './host/hostPage';
import { servePages } from './pages';

export interface RunningServer {
  /** "http://localhost:8080", without a slash at the end. */
  url: string;
  office: BackOffice;
  close: () => Promise<void>;
}

/** Serves the built pages and the API on one origin. Port 0 takes any free one. */
export async function startServer({
  port,
  office = createBackOffice(),
  folder = 'dist',
  nativeHost,
}: {
  port: number;
  office?: BackOffice;
  folder?: string;
  /** The built stand-in for the native tablet app, to show the pages inside it. */
  nativeHost?: string;
}): Promise<RunningServer> {
  const showPage = servePages(folder, nativeHost ? insideHost(folder, nativeHost) : undefined);
  // A query may name every customer of a long list.
  const server = createServer({ maxHeaderSize: 256 * 1024 }, (request, response) => {
    if (!office.handle(request, response)) void showPage(request, response);
  });
  // The server forgets a connection that has become a socket, but waits for it when it closes.
  const sockets = new Set<Duplex>();
  server.on('upgrade', (request, line, head) => {
    sockets.add(line.once('close', () => sockets.delete(line)));
    if (!office.upgrade(request, line, head)) line.destroy();
  });
  await new Promise<void>((started, failed) => {
    server.once('error', failed);
    server.listen(port, started);
  });
  return {
    url: `http://localhost:${(server.address() as AddressInfo).port}`,
    office,
    close: () =>
      new Promise((closed) => {
        server.close(() => closed());
        server.closeAllConnections();
        for (const socket of sockets) socket.destroy();
      }),
  };
}
