/** Rewards of the pass, and the yuanbao that experience has cost, also when their screen has closed before the reply came. */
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
  /** The last of them may be gone, and a total of 0 is not taken from replies by itself. Not every server tells it here. */
  price(reply: ReplyOf<typeof BUY>): void {
    const left = reply.state === 0 ? reply.data.yuanbao : undefined;
    if (typeof left === 'number') applyItems([{ itemID: itemIds.yuanbao, count: left }]);
  },
};

MessageHelper.on(CLAIM, taker, taker.rewards);
MessageHelper.on(BUY, taker, taker.price);
