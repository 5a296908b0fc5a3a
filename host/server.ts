import { existsSync, statSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, normalize, sep } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { Manifest } from '../shell/manifest.ts';
import { compressed } from './compressed.ts';
import { listPage } from './list.ts';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.xml': 'application/xml',
  '.txt': 'text/plain; charset=utf-8',
  '.css': 'text/css',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.svg': 'image/svg+xml',
  '.ogg': 'audio/ogg',
  '.m4a': 'audio/mp4',
  '.mp3': 'audio/mpeg',
  '.wav': 'audio/wav',
  '.woff': 'font/woff',
  '.woff2': 'font/woff2',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
};

const FONT = fileURLToPath(
  new URL('../node_modules/@fontsource/baloo-2/files/baloo-2-latin-700-normal.woff2', import.meta.url),
);
const LOADER = /^\/[^/]+\/html5games\/gameapi\/v1\.js$/;

export interface HostOptions {
  /** Folder of the built collection. */
  dist: string;
  /** Folder of the host's own scripts: the SDK's stand-in, and the one that is added to each page. */
  scripts: string;
  games: () => readonly Manifest[];
  port?: number;
  /** Whether other devices in the network can open the games, not only this machine. */
  network?: boolean;
  /** Port of the room server. Games find its address in the global variable `roomServer`. */
  roomPort?: number;
  /** Called before a game's page is served. */
  prepare?(folder: string): Promise<void>;
}

export interface Host {
  address: string;
  /** Folder of the game that was opened last. */
  readonly opened: string;
  /** Reloads all open pages, hidden ones as soon as they become visible. */
  changed(): void;
  close(): Promise<void>;
}

/** Serves the built games as the host app does, with a stand-in for the distribution SDK. */
export async function startHost(options: HostOptions): Promise<Host> {
  const { dist, scripts, games, port = 0, network = false, roomPort, prepare } = options;
  const listening = new Set<ServerResponse>();
  /** Identifies the collection's state: the time of its last change. */
  let state = Date.now();
  let opened = '';

  async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const { pathname, search, searchParams } = new URL(request.url ?? '/', 'http://host');
    const path = decodeURIComponent(pathname).replace(/\/index\.html$/, '/');
    const refuse = (code: number) => void response.writeHead(code).end(String(code));
    const send = (body: string | Buffer, kind: string) => {
      const type = TYPES[kind] ?? 'application/octet-stream';
      response.writeHead(200, { 'content-type': type, 'cache-control': 'no-store' }).end(body);
    };
    const sendPage = (html: string) => send(html, '.html');
    const sendFile = async (file: string) => {
      const body = await readFile(file);
      const type = TYPES[extname(file)] ?? '';
      const packed = /gzip/.test(request.headers['accept-encoding'] ?? '') && compressed(file, body, type);
      if (!packed) return send(body, extname(file));
      response
        .writeHead(200, { 'content-type': type, 'cache-control': 'no-store', 'content-encoding': 'gzip' })
        .end(packed);
    };

    if (path === '/changes') return listen(response);
    if (path === '/') return sendPage(listPage(games()));
    if (path === '/font.woff2') return sendFile(FONT);
    // Browsers request this icon with every page.
    if (path === '/favicon.ico') return void response.writeHead(204).end();
    if (path === '/host.js') return sendFile(join(scripts, 'page.js'));
    if (LOADER.test(path)) {
      // The page's address can ask for a missing SDK, or for one that isn't a script.
      const wish = new URL(searchParams.get('e') ?? '', 'http://host').searchParams.get('sdk');
      if (wish === 'absent') return refuse(404);
      return wish === 'broken' ? sendPage('<p>Sign in to this network') : sendFile(join(scripts, 'sdk.js'));
    }

    const [, folder = '', ...inside] = path.split('/');
    if (inside.join('') === '') await prepare?.(folder);
    const file = normalize(join(dist, path));
    if (!file.startsWith(normalize(dist) + sep) || !existsSync(file)) return refuse(404);
    if (!statSync(file).isDirectory()) return sendFile(file);
    if (!path.endsWith('/')) return void response.writeHead(302, { location: `${pathname}/${search}` }).end();
    const index = join(file, 'index.html');
    if (!existsSync(index)) return refuse(404);
    opened = folder;
    const page = roomPort
      ? (await readFile(index, 'utf8')).replace('<head>', `<head>\n${roomScript(request, roomPort)}`)
      : await readFile(index, 'utf8');
    sendPage(page.replace('</body>', `<script src="/host.js?state=${state}"></script>\n</body>`));
  }

  const tellState = (response: ServerResponse) => response.write(`data: ${state}\n\n`);

  /** Sends a page the state after each change, and once now, in case the page has missed a change. */
  function listen(response: ServerResponse): void {
    response.writeHead(200, { 'content-type': 'text/event-stream', 'cache-control': 'no-store' });
    tellState(response);
    listening.add(response);
    response.on('close', () => listening.delete(response));
  }

  const server = createServer((request, response) => {
    // A malformed request is refused, and the host goes on.
    answer(request, response).catch(() => (response.headersSent ? response.end() : response.writeHead(400).end('400')));
  });

  await openPort(server, port, network ? undefined : '127.0.0.1');
  return {
    address: `http://localhost:${(server.address() as AddressInfo).port}/`,
    get opened() {
      return opened;
    },
    changed: () => {
      state = Date.now();
      listening.forEach(tellState);
    },
    close: () =>
      new Promise((done) => {
        server.close(() => done());
        server.closeAllConnections();
      }),
  };
}

/** The room server runs on this machine, so pages reach it under the host name with which they reached this server. */
function roomScript({ headers }: IncomingMessage, port: number): string {
  const [name = ''] = (headers.host ?? '').split(':');
  return `<script>window.roomServer = "ws://${/^[\w.-]+$/.test(name) ? name : 'localhost'}:${port}";</script>`;
}

/** Takes the next free port where the wanted one is in use. */
function openPort(server: Server, port: number, address?: string): Promise<void> {
  return new Promise((done, fail) => {
    server.once('error', (error: NodeJS.ErrnoException) => {
      if (error.code === 'EADDRINUSE' && port > 0) openPort(server, port + 1, address).then(done, fail);
      else fail(error);
    });
    server.listen(port, address, () => done());
  });
}
