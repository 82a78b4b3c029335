/** Books rewards of the pass and the price of experience, even when their screen has closed before the reply came. */
import { MessageHelper } from '../../app/bus/MessageHelper';
import { NetMessageConst } from '../../app/bus/NetMessageConst';
import type { ReplyOf } from '../../net/routes';
import { itemIds } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import { applyItems } from '../rewards/replies/applyItems';

const { MESSAGE_WARLORD_GETWARLORDREWARD: CLAIM, MESSAGE_WARLORD_BUYWARLORDEXP: BUY } = NetMessageConst;

const taker = {
  rewards(reply: ReplyOf<typeof CLAIM>): void {
    if (reply.state === 0) ObjectManager.$gameMap.finishTask(reply);
  },
  /**
   * Books the yuanbao that are left, also when none are: the usual booking ignores a total of 0. Some servers don't
   * send this total.
   */
  price(reply: ReplyOf<typeof BUY>): void {
    const total = reply.state === 0 ? reply.data.yuanbao : undefined;
    if (typeof total === 'number') applyItems([{ itemID: itemIds.yuanbao, count: total }]);
  },
};

MessageHelper.on(CLAIM, taker, taker.rewards);
MessageHelper.on(BUY, taker, taker.price);
