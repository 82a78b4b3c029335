/** A free place: the shadow of a hero, a flag or a soldier, and a cross where a tap chooses one. */
import { DisplayNode, Image, mix, theme } from '../../../engine/index';
import { SHADOW, type Shadow, shadowAddress } from '../../../plans/drill/troops';

const { ink, paperLine, inkSoft } = theme.color;
const COLOR = mix(paperLine, inkSoft, 0.2);
/** The shadow's share of the height, and how much of it is seen. */
const FIGURE = { share: 0.88, alpha: 0.2 };

export function cross(size: number, color: string = COLOR): DisplayNode {
  const cross = new DisplayNode().setSize(size, size);
  const thick = size / 7;
  const middle = (size - thick) / 2;
  cross.graphics.drawRoundRect(0, middle, size, thick, thick / 2, color);
  cross.graphics.drawRoundRect(middle, 0, thick, size, thick / 2, color);
  return cross;
}

/** `crossSize` 0 leaves the cross out, for places that come later. */
export function vacant(
  { width, height }: { width: number; height: number },
  crossSize = 56,
  color: string = COLOR,
  shadow: Shadow = 'soldier',
): DisplayNode {
  const node = new DisplayNode().setSize(width, height);
  const high = height * FIGURE.share;
  node.graphics.drawRoundRect(1, 1, width - 2, height - 2, 10, `${ink}12`, `${color}88`, 2);
  node.addChild(
    new Image(shadowAddress(shadow)).at({
      width: (high * SHADOW.width) / SHADOW.height,
      height: high,
      centerX: 0,
      bottom: 3,
      alpha: FIGURE.alpha,
    }),
  );
  if (crossSize) node.addChild(cross(crossSize, color).at({ centerX: 0, centerY: 0 }));
  return node;
}
