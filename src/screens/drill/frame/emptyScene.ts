/** A framed picture in place of an empty list, with a board that says why nothing is there. */
import { area, type DisplayNode, darkPanel, part, title } from '../../../engine/index';

const EDGES = { left: 0, right: 0, top: 0, bottom: 0 };

export function emptyScene(
  size: { width: number; height: number },
  words: string,
  ...painting: readonly DisplayNode[]
): DisplayNode {
  const scene = area(
    size,
    ...painting,
    part('ring').at(EDGES),
    darkPanel({ padding: [10, 56, 14, 56] }, title(words, { size: 54 })).at({ centerX: 0, bottom: 34 }),
  );
  scene.clip = true;
  return scene;
}
