/** Keeps the amounts of money on a page up to date. */
import type { DisplayNode } from '../../engine/display/DisplayNode';
import { MessageHelper } from './MessageHelper';
import { NetMessageConst } from './NetMessageConst';

/** Calls `draw` after every change of the player's money until the page is destroyed. */
export function onMoneyChange(page: DisplayNode, draw: () => void): void {
  const redraw = () => {
    if (page.destroyed) MessageHelper.off(NetMessageConst.NETMESSAGEEVENT, page, redraw);
    else draw();
  };
  MessageHelper.on(NetMessageConst.NETMESSAGEEVENT, page, redraw);
}
