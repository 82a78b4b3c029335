/** Random numbers for pictures, from 0 up to 1. The same thing and question always give the same number. */
export function chance(thing: string, question: string): number {
  let hash = 2166136261;
  for (const char of `${thing}:${question}`) hash = Math.imul(hash ^ char.codePointAt(0)!, 16777619);
  hash = Math.imul(hash ^ (hash >>> 16), 0x85ebca6b);
  hash = Math.imul(hash ^ (hash >>> 13), 0xc2b2ae35);
  return ((hash ^ (hash >>> 16)) >>> 0) / 2 ** 32;
}
