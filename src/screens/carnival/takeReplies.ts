/** Books rewards of the carnival and the tickets of a vote, even when their screen has closed before the reply came. */
import { MessageHelper } from '../../app/bus/MessageHelper';
import { NetMessageConst } from '../../app/bus/NetMessageConst';
import type { ReplyOf } from '../../net/routes';
import { ObjectManager } from '../../state/ObjectManager';
import { applyItems } from '../rewards/replies/applyItems';

const { MESSAGE_ACTIVITY_GETCARNIVALREWARDS: CLAIM, MESSAGE_ACTIVITY_VOTECARNIVAL: VOTE } = NetMessageConst;

const taker = {
  rewards(reply: ReplyOf<typeof CLAIM>): void {
    if (reply.state === 0) ObjectManager.$gameMap.finishTask(reply);
  },
  tickets(reply: ReplyOf<typeof VOTE>): void {
    if (reply.state === 0) applyItems(reply.data.changeItems);
  },
};

MessageHelper.on(CLAIM, taker, taker.rewards);
MessageHelper.on(VOTE, taker, taker.tickets);
