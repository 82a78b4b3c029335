/** Puts many small pictures side by side on one. */
interface Box {
  width: number;
  height: number;
}

/** Free pixels between neighbours, so that none shows at the edge of another. */
const GAP = 2;

/** Puts each box, the highest first, where it reaches least far down, and tells its place and the whole's size. */
export function pack<T extends Box>(boxes: readonly T[], width: number) {
  const places = new Map<T, { x: number; y: number }>();
  /** How far each column of pixels is filled. */
  const filled = new Uint32Array(width);
  for (const box of [...boxes].sort((a, b) => b.height - a.height)) {
    const reach = box.width + GAP;
    let best = { x: 0, y: Number.POSITIVE_INFINITY };
    for (let x = 0; x + reach <= width; x++) {
      const y = Math.max(...filled.subarray(x, x + reach));
      if (y < best.y) best = { x, y };
    }
    places.set(box, best);
    filled.fill(best.y + box.height + GAP, best.x, best.x + reach);
  }
  return { places, width, height: Math.max(...filled) };
}
