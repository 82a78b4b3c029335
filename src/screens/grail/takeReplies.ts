/**
 * What replies about the magic weapons change beside them: the leader's values, and the goods that were spent. It is taken
 * over whatever is open when the reply comes, so that nothing is lost with a popup that was closed at once.
 */
import { MessageHelper } from '../../app/bus/MessageHelper';
import { NetMessageConst } from '../../app/bus/NetMessageConst';
import type { ReplyOf } from '../../net/routes';
import { ObjectManager } from '../../state/ObjectManager';
import { applyItems } from '../things/applyItems';

const {
  MESSAGE_GRAIL_GRAILSET: SET,
  MESSAGE_GRAIL_GRAILPOWERGET: FILL,
  MESSAGE_GRAIL_GRAILLEVELUP: RAISE,
  MESSAGE_GRAIL_GRAILBREAKTHROUGH: BREAK,
} = NetMessageConst;

const taker = {
  heroOfChoice(reply: ReplyOf<typeof SET>): void {
    if (reply.state === 0) ObjectManager.$gameActors.refreshActors(reply.data.actorData ?? []);
  },
  hero(reply: ReplyOf<typeof RAISE | typeof BREAK>): void {
    if (reply.state === 0) ObjectManager.$gameActors.refreshActors(reply.actorData ?? []);
  },
  goods(reply: ReplyOf<typeof FILL | typeof BREAK>): void {
    if (reply.state === 0) applyItems(reply.changeItems);
  },
};

MessageHelper.on(SET, taker, taker.heroOfChoice);
for (const route of [RAISE, BREAK]) MessageHelper.on(route, taker, taker.hero);
for (const route of [FILL, BREAK]) MessageHelper.on(route, taker, taker.goods);
