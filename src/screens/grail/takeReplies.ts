/**
 * Books the leader's new values and the spent items when the magic weapons bring a reply. It does so whatever screen is
 * open: nothing is lost with a popup that was closed at once.
 */
import { MessageHelper } from '../../app/bus/MessageHelper';
import { NetMessageConst } from '../../app/bus/NetMessageConst';
import type { ReplyOf } from '../../net/routes';
import { services } from '../../services';
import { ObjectManager } from '../../state/ObjectManager';
import type { HeroRecord } from '../../state/rows';
import { applyItems } from '../rewards/replies/applyItems';

const {
  MESSAGE_GRAIL_GRAILSET: SET,
  MESSAGE_GRAIL_GRAILPOWERGET: FILL,
  MESSAGE_GRAIL_GRAILLEVELUP: RAISE,
  MESSAGE_GRAIL_GRAILBREAKTHROUGH: BREAK,
} = NetMessageConst;

/** Takes over the leader's new values, and refreshes his page, if it is open, and the total power. */
function updateLeader(records: readonly HeroRecord[] = []): void {
  if (!records.length) return;
  ObjectManager.$gameActors.refreshActors(records);
  const page = services.HeroInfoController?.getInstance();
  if (page?.isExistLayer()) page.refreshHeroInfo();
  services.PlayerInfoController?.getInstance().setRefreshCe();
}

const taker = {
  heroOfChoice(reply: ReplyOf<typeof SET>): void {
    if (reply.state === 0) updateLeader(reply.data.actorData);
  },
  hero(reply: ReplyOf<typeof RAISE | typeof BREAK>): void {
    if (reply.state === 0) updateLeader(reply.actorData);
  },
  goods(reply: ReplyOf<typeof FILL | typeof BREAK>): void {
    if (reply.state === 0) applyItems(reply.changeItems);
  },
};

MessageHelper.on(SET, taker, taker.heroOfChoice);
for (const route of [RAISE, BREAK]) MessageHelper.on(route, taker, taker.hero);
for (const route of [FILL, BREAK]) MessageHelper.on(route, taker, taker.goods);
