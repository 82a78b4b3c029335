/** Finds the places on the stage that menu, badge and purse cover, where no name on the map can be read. */
import type { DisplayNode } from '../../../engine/display/DisplayNode';
import type { Rect } from '../../../map/view/figures/placesOfNames';
import { services } from '../../../services';
import { MenuTopController } from '../top/MenuTopController';
import type { UI_Shy_MainUI } from './UI_Shy_MainUI';

function areaOf(node: DisplayNode): Rect {
  const [from, to] = [node.localToStage(), node.localToStage(node.width, node.height)];
  return [from.x, from.y, to.x - from.x, to.y - from.y];
}

export function coveredBy(menu: UI_Shy_MainUI): Rect[] {
  const { image_yuanbao_bg, image_coin_bg, image_forage_bg } = MenuTopController.getInstance().returnLayer().TopNode;
  const signs = [menu.Bottom_box, menu.Top_box, menu.Bottom_box_left, menu.Bottom_box_right].flatMap(
    ({ children }) => children,
  );
  const pieces = [
    ...(menu.visible ? signs : []),
    image_yuanbao_bg,
    image_coin_bg,
    image_forage_bg,
    ...services.PlayerInfoController.getInstance().pieces,
    ...(services.PveController?.getInstance().pieces ?? []),
  ];
  return pieces.filter(({ visible, width }) => visible && width > 0).map(areaOf);
}
