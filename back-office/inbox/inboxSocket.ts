/*
 * Pushes an inbox's events to a page over a WebSocket, writing the Socket.IO packets by hand. The
 * token in the address selects the inbox before the upgrade; `serve` then greets the client, and
 * waits for its connect packet before it subscribes to the inbox.
 */
import { randomUUID } from 'node:crypto';
import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { type WebSocket, WebSocketServer } from 'ws';
import type { Inbox, Inboxes } from './Inboxes';

const TIMING = { pingInterval: 25_000, pingTimeout: 20_000 };

/** The digits at the start of a packet, which tell its kind. */
const PACKET = { open: '0', ping: '2', connect: '40', event: '42' };

const handshakes = new WebSocketServer({ noServer: true, clientTracking: false });

function serve(socket: WebSocket, inbox: Inbox) {
  // `JSON.stringify(undefined)` is undefined, so a ping goes out as a bare `2`.
  const send = (kind: string, content?: unknown) => socket.send(kind + (JSON.stringify(content) ?? ''));
  const tell = (event: string, content: unknown) => send(PACKET.event, [event, content]);
  const pings = setInterval(() => send(PACKET.ping), TIMING.pingInterval);

  send(PACKET.open, { sid: randomUUID(), upgrades: [], ...TIMING, maxPayload: 1_000_000 });
  socket.on('message', (packet) => {
    if (!String(packet).startsWith(PACKET.connect)) return;
    send(PACKET.connect, { sid: randomUUID() });
    // Listeners form a set and `tell` is one function per socket, so a repeated connect does not
    // double the events.
    inbox.listeners.add(tell);
  });
  socket.on('error', () => socket.terminate());
  socket.on('close', () => {
    // Without this the timer and the listener would outlive the socket and go on sending to it.
    clearInterval(pings);
    inbox.listeners.delete(tell);
  });
}

/** Takes a socket of the inbox service; false when it is somebody else's. */
export function acceptInboxSocket(inboxes: Inboxes, request: IncomingMessage, line: Duplex, head: Buffer): boolean {
  const { pathname, searchParams } = new URL(request.url ?? '', 'http://localhost');
  if (pathname !== '/socket.io/') return false;
  const inbox = inboxes.ofToken(searchParams.get('token'));
  if (inbox) handshakes.handleUpgrade(request, line, head, (socket) => serve(socket, inbox));
  else line.on('error', () => line.destroy()).end('HTTP/1.1 401 Unauthorized\r\n\r\n');
  return true;
}
