/** Reads the form in which requests to the game arrive: JSON in Base64 in JSON. */

/**
 * A client may encode the two surrogates of an emoji separately, as three bytes each, which a strict UTF-8 decoder
 * refuses. Each surrogate begins with this byte, and its second byte is at least `HALVES_FROM`.
 */
const HALF = 0xed;
const HALVES_FROM = 0xa0;

function holdsHalves(bytes: Uint8Array): boolean {
  for (let at = bytes.indexOf(HALF); at >= 0; at = bytes.indexOf(HALF, at + 1)) {
    if (bytes[at + 1]! >= HALVES_FROM) return true;
  }
  return false;
}

/** Decodes text, and joins the two halves of an emoji. */
export function textOf(bytes: Buffer): string {
  if (!holdsHalves(bytes)) return bytes.toString('utf8');
  let text = '';
  let plainFrom = 0;
  for (let at = 0; at < bytes.length; at++) {
    if (bytes[at] !== HALF || bytes[at + 1]! < HALVES_FROM || at + 2 >= bytes.length) continue;
    text += bytes.toString('utf8', plainFrom, at);
    text += String.fromCharCode(0xd000 | ((bytes[at + 1]! & 63) << 6) | (bytes[at + 2]! & 63));
    plainFrom = at + 3;
    at += 2;
  }
  return text + bytes.toString('utf8', plainFrom);
}

/** The fields of a request, or null for anything else. */
export function decodeBody(body: string): Record<string, unknown> | null {
  try {
    const { data } = JSON.parse(body) as { data: unknown };
    const members = JSON.parse(textOf(Buffer.from(String(data), 'base64')));
    return typeof members === 'object' && members !== null && !Array.isArray(members) ? members : null;
  } catch {
    return null;
  }
}
