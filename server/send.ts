/** Sends bytes over HTTP. Larger texts are compressed when the client allows it. */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';

export interface Parcel {
  bytes: Buffer;
  type: string;
  /** Value of the `Cache-Control` header. */
  cache: string;
  /** Value of the `ETag` header, which changes with the content. */
  tag?: string;
  /** The compressed form is kept under this name. Without a name nothing is compressed. */
  name?: string;
}

const PACKABLE = /^(text|font)\/|json|svg/;
const WORTH_PACKING = 1400;

const pack = promisify(gzip);
const packed = new Map<string, Promise<Buffer>>();

async function packedOf({ name, tag = '', bytes, type }: Parcel, accepted: unknown): Promise<Buffer | null> {
  const pays = name && bytes.length > WORTH_PACKING && PACKABLE.test(type) && /\bgzip\b/.test(String(accepted));
  if (!pays) return null;
  const key = `${name} ${tag}`;
  const cached = packed.get(key) ?? pack(bytes);
  packed.set(key, cached);
  return cached;
}

export async function send(request: IncomingMessage, response: ServerResponse, parcel: Parcel): Promise<void> {
  const { type, cache, tag } = parcel;
  response.setHeader('Content-Type', type);
  response.setHeader('Cache-Control', cache);
  if (tag) {
    response.setHeader('ETag', tag);
    if (request.headers['if-none-match'] === tag) {
      response.writeHead(304).end();
      return;
    }
  }
  const small = await packedOf(parcel, request.headers['accept-encoding']);
  if (small) {
    response.setHeader('Content-Encoding', 'gzip');
    response.setHeader('Vary', 'Accept-Encoding');
  }
  const bytes = small ?? parcel.bytes;
  response.setHeader('Content-Length', bytes.length);
  response.writeHead(200).end(request.method === 'HEAD' ? undefined : bytes);
}
