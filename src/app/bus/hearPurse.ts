/** Pages that show the player's money draw it again after every change, whatever has caused it. */
import type { DisplayNode } from '../../engine/display/DisplayNode';
import { MessageHelper } from './MessageHelper';
import { NetMessageConst } from './NetMessageConst';

/** Calls `draw` after every change, for as long as the page is there. */
export function hearPurse(page: DisplayNode, draw: () => void): void {
  const again = () => {
    if (page.destroyed) MessageHelper.off(NetMessageConst.NETMESSAGEEVENT, page, again);
    else draw();
  };
  MessageHelper.on(NetMessageConst.NETMESSAGEEVENT, page, again);
}
