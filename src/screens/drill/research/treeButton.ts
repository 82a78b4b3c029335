/**
 * The buttons beside the tree: one for each arm and one for the interior, and the cover over the arm
 * that is still shut.
 */
import { Button, mix, theme } from '../../../engine/index';

const { goldLight, paper, paperLine, inkSoft } = theme.color;
/** Width of the arrow at the picture's left edge, which points at the tree from the chosen button. */
const POINT = 18;
/** Look of the words. They stand below the picture. */
const LOOK = { font: theme.font.strong, fontSize: 32, shift: POINT / 2, lift: -34 };

export function treeButton(tree: number): Button {
  const button = new Button(`image/drill/arm_${tree}.png`, 3).setSize(182, 126);
  button.labelLook = { ...LOOK, colors: [goldLight, goldLight, paper] };
  return button;
}

/** Area of the button itself, without its arrow. */
export const bodyOf = ({ x, y, width, height }: Button) => ({ x: x + POINT, y, width: width - POINT, height });

export function treeCover(): Button {
  const button = new Button('image/drill/arm_shut.png').setSize(196, 140);
  button.labelLook = { ...LOOK, shift: 2, lift: -41, colors: [mix(paperLine, inkSoft, 0.25)] };
  return button;
}
