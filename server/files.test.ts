import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { createServer, get } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import type { Painter } from '../world/art/Painter';
import { servePainted } from './files';

const zipped = vi.hoisted(() => [] as string[]);
vi.mock('node:zlib', async (original) => {
  const { gzip, ...others } = await original<typeof import('node:zlib')>();
  const counted = (bytes: Buffer, done: (error: Error | null, result: Buffer) => void) => {
    zipped.push(bytes.toString());
    gzip(bytes, done);
  };
  return { ...others, gzip: counted };
});

const folder = mkdtempSync(join(tmpdir(), 'painted-'));
const text = 'a small file beside the pictures '.repeat(100);
const painter = { fileOf: async (address: string) => join(folder, address) } as Painter;
const server = createServer(async (request, response) => {
  if (!(await servePainted(request, response, painter))) response.writeHead(404).end();
});

beforeAll(async () => {
  for (const name of ['list.json', '.made.sqlite']) writeFileSync(join(folder, name), text);
  await new Promise<void>((listening) => void server.listen(0, listening));
});
afterAll(() => {
  server.close();
  rmSync(folder, { recursive: true });
});

/** Sends the path unchanged; `fetch` would resolve its dots. */
const statusOf = (path: string) =>
  new Promise((answered) => {
    const { port } = server.address() as AddressInfo;
    const headers = { 'accept-encoding': 'gzip' };
    get({ port, path, headers, agent: false }, (reply) => answered(reply.resume().statusCode));
  });

it.each([
  ['/list.json', 200],
  ['/..%2f..%2flist.json', 200],
  ['/.made.sqlite', 404],
  ['/%2emade.sqlite', 404],
  ['/image/..%2f.made.sqlite', 404],
  ['/%00', 404],
  ['/%', 404],
])('answers %s with %i', async (path, status) => {
  expect(await statusOf(path)).toBe(status);
});

it('keeps the packed form of a file once, under however many addresses somebody asks for it', async () => {
  for (const path of ['/list.json', '//list.json', '///list.json?v=1', '/a/../list.json']) await statusOf(path);
  expect(zipped).toEqual([text]);
});
