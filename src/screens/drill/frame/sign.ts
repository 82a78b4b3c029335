/** A red board that hangs from the beam on two cords and names what stands below it. */
import { DisplayNode, type Text, theme } from '../../../engine/index';

const { ink, gold, goldLight, seal } = theme.color;
const SIZE = { width: 250, height: 70, cord: 56 };

export function sign(words: Text): DisplayNode {
  const { width, height, cord } = SIZE;
  const board = new DisplayNode().setSize(width, cord + height);
  for (const x of [36, width - 42]) board.graphics.drawRect(x - 2, 0, 9, cord, ink).drawRect(x, 0, 5, cord, gold);
  board.graphics
    .drawRoundRect(0, cord, width, height, 8, seal, ink, 4)
    .drawRoundRect(7, cord + 7, width - 14, height - 14, 5, null, goldLight, 2);
  board.addChild(words.at({ centerX: 0, top: cord + 8 }));
  return board;
}
