/** What was painted for the fineness of the canvas, and must be painted anew when the window changes it or new letters arrive. */
interface Painted {
  repaint(): void;
}

/** Held weakly: what nobody uses any more must not stay for this. */
const painted = new Set<WeakRef<Painted>>();

/** Returns what `keepPaint` takes. */
export function repaintWhenResized(picture: Painted): WeakRef<Painted> {
  const held = new WeakRef(picture);
  painted.add(held);
  return held;
}

export function keepPaint(held: WeakRef<Painted> | null): null {
  if (held) painted.delete(held);
  return null;
}

export function repaintAll(): void {
  for (const held of painted) {
    const picture = held.deref();
    if (picture) picture.repaint();
    else painted.delete(held);
  }
}
