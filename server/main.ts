/** Starts the local server: the page, the account service, the game and its event socket, all on one port. */
import { readdirSync } from 'node:fs';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { Painter } from '../world/art/Painter';
import { realms as plans } from '../world/offers/realms';
import { serveAccount } from './accountService';
import { type Answers, type OpenAnswers, PreparedReply } from './answers';
import { documentRoutes } from './fields';
import { serveFile } from './files';
import { Game } from './Game';
import { Presence } from './Presence';
import { measureEverybody } from './player/fights/standings';
import { letTreesGrow } from './player/lands/trees';
import { type Player, Realm } from './Realm';
import { Store } from './Store';
import { send } from './send';
import { goOnNumbering } from './serial';

export interface Options {
  port: number;
  /** Folder for the players' data. */
  folder?: string;
  /** Without one, the server paints only missing pictures, and doesn't look whether the others are out of date. */
  painter?: Painter;
}

/** Any code signs in, so only this machine may connect. LISTEN=0.0.0.0 opens the game to the network. */
const ALONE = '127.0.0.1';

const root = fileURLToPath(new URL('../', import.meta.url));
const LARGEST_BODY = 250_000;
const LARGEST_DOCUMENT = 2_000_000;
/**
 * Milliseconds after which the server closes an unused connection. Browsers close it earlier. If the server were first,
 * a request could get lost.
 */
const RESTING = 120_000;
/**
 * Connections that may wait while the server is busy. The system turns down any more, and their players would wait for
 * minutes.
 */
const WAITING = 4096;

/** Collects the answers of all files in `routes/`. */
export async function loadAnswers(): Promise<{ answers: Answers; openAnswers: OpenAnswers }> {
  const folder = join(root, 'server/routes');
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((name) =>
    /(?<!\.test)\.ts$/.test(name),
  );
  const collected = { answers: {}, openAnswers: {} };
  for (const name of files) {
    const module = (await import(pathToFileURL(join(folder, name)).href)) as Partial<typeof collected>;
    for (const kind of ['answers', 'openAnswers'] as const) {
      for (const [route, answer] of Object.entries(module[kind] ?? {})) {
        if (Object.hasOwn(collected[kind], route))
          throw new Error(`${route} is answered twice, the second time in ${name}`);
        Object.assign(collected[kind], { [route]: answer });
      }
    }
  }
  return collected;
}

/** Empty for a body that is too large; the request is then refused. */
async function bodyOf(request: IncomingMessage, largest: number): Promise<string> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request) {
    size += chunk.length;
    if (size <= largest) chunks.push(chunk);
  }
  return size <= largest ? Buffer.concat(chunks).toString('utf8') : '';
}

export async function startServer({
  port,
  folder = process.env['DATA'] ?? join(root, 'data'),
  painter = new Painter(),
}: Options) {
  const { answers, openAnswers } = await loadAnswers();
  const store = new Store(folder);
  store.transaction(() => goOnNumbering(store));
  const realms = new Map<number, Realm>();
  const game = new Game(store, realms, answers, openAnswers);

  async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    if (request.method !== 'POST') return serveFile(request, response, painter);
    const [, server, route = ''] = /^\/([^/]*)\/(.*?)\/?$/.exec((request.url ?? '').split('?')[0]!) ?? [];
    const body = await bodyOf(request, documentRoutes.has(route) ? LARGEST_DOCUMENT : LARGEST_BODY);
    const { host, origin, token = '', 'request-id': id = '' } = request.headers;
    // Behind a proxy, only the page's origin tells how the client reaches this server.
    const address = origin?.startsWith('http') ? origin : `http://${host}`;
    const realm = realms.get(Number(/^server(\d+)$/.exec(server ?? '')?.[1]));
    const reply = realm
      ? await game.reply(realm, { route, body, token: String(token), id: String(id) })
      : await serveAccount(store, route, body, address);
    const parcel = reply instanceof PreparedReply ? reply : { bytes: Buffer.from(reply) };
    await send(request, response, { ...parcel, type: 'application/json; charset=utf-8', cache: 'no-store' });
  }

  const server = createServer((request, response) => {
    answer(request, response).catch((error) => {
      // A request that broke off on its way is no fault of the server.
      if (request.complete) console.error(`${request.url}:`, error);
      if (!response.headersSent) response.writeHead(500);
      response.end();
    });
  });
  server.keepAliveTimeout = RESTING;
  const presence = new Presence(server, store, realms);
  for (const plan of plans) {
    if (realms.has(plan.id)) throw new Error(`${plan.name} needs a number of its own, ${plan.id} is taken`);
    realms.set(plan.id, new Realm(plan, store, presence.tell));
  }
  for (const realm of realms.values()) {
    measureEverybody(realm);
    letTreesGrow(realm);
  }

  /** Ends the server. Everything that was answered is on the disk. */
  async function close(): Promise<void> {
    const closed = presence.close();
    // A silent connection would keep the program running.
    server.closeAllConnections();
    painter.close();
    await closed;
    store.close();
  }

  try {
    await new Promise<void>((listening, failed) => {
      server.once('error', failed);
      server.listen(port, process.env['LISTEN'] ?? ALONE, WAITING, listening);
    });
  } catch (error) {
    await close();
    throw error;
  }
  /** Lets a test change a player's data directly. */
  const prepare = <T>(realm: number, uid: number, change: (player: Player) => T): T =>
    store.transaction(() => change({ uid, realm: realms.get(realm)! }));
  return { address: `http://localhost:${(server.address() as AddressInfo).port}/`, close, prepare };
}
