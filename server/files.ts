/** Serves the built page, and pictures and sounds as soon as they are painted. */
import { readFile, stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, posix } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { Painter } from '../world/art/Painter';
import { send } from './send';

const PAGE = fileURLToPath(new URL('../dist/page/', import.meta.url));

const TYPES: Readonly<Record<string, string>> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.atlas': 'application/json; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.woff': 'font/woff',
  '.m4a': 'audio/mp4',
  '.mp3': 'audio/mpeg',
  '.ogg': 'audio/ogg',
};

/** Browsers may keep files whose names change with their content. All others they compare each time. */
const FOR_EVER = 'public, max-age=31536000, immutable';
const COMPARED = 'no-cache';

const urlOf = (request: IncomingMessage) => new URL(`http://page${request.url ?? '/'}`);

/** The path below the served folder, or null for a hidden file or a path that can't be read. */
export function pathIn(url: URL): string | null {
  try {
    const path = posix.normalize(decodeURIComponent(url.pathname));
    const hidden = path.split('/').some((name) => name.startsWith('.'));
    return hidden || /[\0\\]/.test(path) ? null : path.endsWith('/') ? `${path}index.html` : path;
  } catch {
    return null;
  }
}

interface Found {
  file: string;
  tag: string;
}

async function find(file: string): Promise<Found | null> {
  const stats = await stat(file).catch(() => null);
  return stats?.isFile() ? { file, tag: `"${stats.mtimeMs.toString(36)}-${stats.size.toString(36)}"` } : null;
}

/** Sends a picture, a sound or one of the small files beside them. Returns false when there is none. */
export async function servePainted(
  request: IncomingMessage,
  response: ServerResponse,
  painter: Painter,
): Promise<boolean> {
  const path = pathIn(urlOf(request));
  const file = path && (await find((await painter.fileOf(path.slice(1))) ?? ''));
  if (file) await hand(request, response, file);
  return !!file;
}

export async function serveFile(request: IncomingMessage, response: ServerResponse, painter: Painter): Promise<void> {
  const path = pathIn(urlOf(request));
  const file = path && (await find(join(PAGE, path)));
  if (file) await hand(request, response, file);
  else if (!(await servePainted(request, response, painter)))
    response.writeHead(404, { 'Content-Type': TYPES['.txt'] }).end('找不到这个文件');
}

async function hand(request: IncomingMessage, response: ServerResponse, { file, tag }: Found): Promise<void> {
  const { searchParams, pathname } = urlOf(request);
  await send(request, response, {
    bytes: await readFile(file),
    type: TYPES[extname(file)] ?? 'application/octet-stream',
    cache: searchParams.has('v') || pathname.startsWith('/assets/') ? FOR_EVER : COMPARED,
    tag,
    name: file,
  });
}
