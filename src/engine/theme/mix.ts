/** A colour as "#rrggbb". */
export type Hex = `#${string}`;

/** Mixes two colours: `share` 0 gives the first, 1 the second. */
export function mix(from: string, to: string, share: number): Hex {
  const channels = [1, 3, 5].map((at) => {
    const [a, b] = [from, to].map((color) => Number.parseInt(color.slice(at, at + 2), 16)) as [number, number];
    return Math.round(a + (b - a) * share)
      .toString(16)
      .padStart(2, '0');
  });
  return `#${channels.join('')}`;
}
