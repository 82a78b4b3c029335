/** Parts that the drill's screens share: tabs at the left, framed pictures, grounds of cards, round buttons. */
import { area, Button, DisplayNode, ground, paper, rim, sideTab, theme } from '../../../engine/index';

type Size = Readonly<{ width: number; height: number }>;

/** One tab at the left of a framed page, with its characters one below the other. */
export function pageTab(text: string, height = 252): Button {
  const tab = sideTab([...text].join('\n'));
  tab.setSize(143, height);
  tab.labelLook = { ...tab.labelLook, font: theme.font.title, fontSize: 50, shift: 6 };
  // The theme's tab is made for the right side of a panel. It is turned round for the left side.
  tab.scaleX = -1;
  tab.labelNode.at({ scaleX: -1 });
  tab.labelNode.set({ align: 'center', leading: -6 });
  return tab;
}

/** The upper left corner of a picture that fills a popup below its title, within the frame. */
export const BELOW_TITLE = { left: 8, top: 86 };

const ALL = { left: 0, right: 0, top: 0, bottom: 0 };
/** Pixels at each edge that the frame is sure to cover. */
const EDGE = 4;

/**
 * Paper in a lacquer frame that lies over whatever is painted on it:
 * `framedPaper({ width: 1560, height: 900 }, picture)`.
 */
export function framedPaper(size: Size, ...painting: readonly DisplayNode[]): DisplayNode {
  const sheet = paper({ ...size, padding: 0 }).at({ left: -EDGE, top: -EDGE });
  const inside = area({ width: size.width - EDGE * 2, height: size.height - EDGE * 2 }, sheet, ...painting).at({
    left: EDGE,
    top: EDGE,
  });
  inside.clip = true;
  return area(size, inside, rim()).at({ solid: true });
}

/** The ground of a card that may lie on a picture: nothing shines through. */
export function cardGround({ width, height }: Size): DisplayNode {
  const card = new DisplayNode().setSize(width, height);
  card.graphics.drawRoundRect(1, 1, width - 2, height - 2, 8, theme.color.paper);
  return card.addChildren(ground('row').at(ALL));
}

/** A picture of `image/drill/` with its three states. */
export const roundButton = (name: string): Button => new Button(`image/drill/${name}.png`, 3);
export const helpButton = (): Button => roundButton('help');
