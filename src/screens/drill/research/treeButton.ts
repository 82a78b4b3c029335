/** The buttons beside the tree: one for each arm and one for the interior, and the cover over the arm that is still shut. */
import { Button, mix, theme } from '../../../engine/index';

const { goldLight, paper, paperLine, inkSoft } = theme.color;
/** The picture begins with the point that shows the chosen one: so wide. */
const POINT = 18;
/** The picture stands above the words. */
const LOOK = { font: theme.font.strong, fontSize: 32, shift: POINT / 2, lift: -34 };

export function treeButton(tree: number): Button {
  const made = new Button(`image/drill/arm_${tree}.png`, 3).setSize(182, 126);
  made.labelLook = { ...LOOK, colors: [goldLight, goldLight, paper] };
  return made;
}

/** Where the button itself lies, without its point. */
export const bodyOf = ({ x, y, width, height }: Button) => ({ x: x + POINT, y, width: width - POINT, height });

export function treeCover(): Button {
  const made = new Button('image/drill/arm_shut.png').setSize(196, 140);
  made.labelLook = { ...LOOK, shift: 2, lift: -41, colors: [mix(paperLine, inkSoft, 0.25)] };
  return made;
}
