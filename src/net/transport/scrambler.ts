/**
 * Encodes phone numbers and account names so that they are not readable at first sight. This is not secure: every
 * client contains the key.
 */
import { settings } from '../deployment';

/** Digits above 9 are letters. The letter after the last digit separates the numbers. */
const HIGHEST_BASE = 25;
const FIRST_LETTER = 97;

function baseOf(radix: number): { base: number; separator: string } {
  const base = radix <= HIGHEST_BASE ? radix : radix % HIGHEST_BASE;
  return { base, separator: String.fromCharCode(FIRST_LETTER + base) };
}

const usable = (text: unknown, key: unknown, radix: unknown): text is string =>
  typeof text === 'string' && typeof key === 'number' && typeof radix === 'number';

export function encrypto(text: unknown, key = settings.ENCRYPT_KEY, radix = settings.ENCRYPT_HEX): string | undefined {
  if (!usable(text, key, radix)) return undefined;
  const { base, separator } = baseOf(radix);
  return text
    .split('')
    .map((unit) => (unit.charCodeAt(0) ^ key).toString(base))
    .join(separator);
}

export function decrypto(text: unknown, key = settings.ENCRYPT_KEY, radix = settings.ENCRYPT_HEX): string | undefined {
  if (!usable(text, key, radix)) return undefined;
  if (text === '') return '';
  const { base, separator } = baseOf(radix);
  return text
    .split(separator)
    .map((group) => String.fromCharCode(Number.parseInt(group, base) ^ key))
    .join('');
}
