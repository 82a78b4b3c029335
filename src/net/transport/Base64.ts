/** Encodes request bodies. */

const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';

export const Base64 = {
  /** Encodes every UTF-16 unit separately, even the two halves of a surrogate pair: the server expects this. */
  encode(text: string): string {
    const bytes: number[] = [];
    const plain = text.replaceAll('\r\n', '\n');
    for (let index = 0; index < plain.length; index++) {
      const unit = plain.charCodeAt(index);
      if (unit < 0x80) bytes.push(unit);
      else if (unit < 0x800) bytes.push(0xc0 | (unit >> 6), 0x80 | (unit & 63));
      else bytes.push(0xe0 | (unit >> 12), 0x80 | ((unit >> 6) & 63), 0x80 | (unit & 63));
    }
    let encoded = '';
    for (let index = 0; index < bytes.length; index += 3) {
      const [first, second, third] = [bytes[index]!, bytes[index + 1], bytes[index + 2]];
      const group = (first << 16) | ((second ?? 0) << 8) | (third ?? 0);
      encoded += ALPHABET[group >> 18]! + ALPHABET[(group >> 12) & 63]!;
      encoded += second === undefined ? '=' : ALPHABET[(group >> 6) & 63];
      encoded += third === undefined ? '=' : ALPHABET[group & 63];
    }
    return encoded;
  },
};
