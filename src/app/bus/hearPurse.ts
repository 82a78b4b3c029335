/** Pages that show what the player has draw it again after every change, whoever has brought it about. */
import type { DisplayNode } from '../../engine/display/DisplayNode';
import { MessageHelper } from './MessageHelper';
import { NetMessageConst } from './NetMessageConst';

/** For as long as the page is there. */
export function hearPurse(page: DisplayNode, draw: () => void): void {
  const again = () => {
    if (page.destroyed) MessageHelper.off(NetMessageConst.NETMESSAGEEVENT, page, again);
    else draw();
  };
  MessageHelper.on(NetMessageConst.NETMESSAGEEVENT, page, again);
}
