/**
 * Books the costs and gains of research, soldiers, the ladder, flags and camps. It does so whatever screen is open when
 * the reply comes: nothing is lost with a screen that was closed at once.
 */
import { MessageHelper } from '../../app/bus/MessageHelper';
import { NetMessageConst } from '../../app/bus/NetMessageConst';
import { ViewConst } from '../../app/bus/ViewConst';
import { ViewController } from '../../app/screens/ViewController';
import type { ReplyOf } from '../../net/routes';
import { applyItems } from '../rewards/replies/applyItems';

const {
  MESSAGE_TECH_TECHLEVELUP: STUDY,
  MESSAGE_TECH_TECHSPEEDUP: QUICKEN_STUDY,
  MESSAGE_SOLIDER_COMPLETESOLIDERTASK: END_TASK,
  MESSAGE_SOLIDERFIGHT_SOLIDERFIGHTREPORT: SIGN_UP,
  MESSAGE_SOLIDERFIGHT_BUYPVPFIGHTTIMES: ATTEMPT,
  MESSAGE_SOLIDERFIGHT_BUYPVPREFRESHTIMES: OTHER_OPPONENT,
  MESSAGE_SOLIDER_SOLIDERTRAINING: TRAIN,
  MESSAGE_SOLIDER_SOLIDERTRAININGSPEEDUP: QUICKEN_TRAINING,
  MESSAGE_SOLIDERFIGHT_DEALSOLIDERMEDICAL: HEAL,
  MESSAGE_SOLIDERFIGHT_SOLIDERMEDICALSPEEDUP: QUICKEN_HEALING,
  MESSAGE_SOLIDER_STARTFLAGMAKE: BEGIN_FLAGS,
  MESSAGE_SOLIDER_CONTINUEFLAGMAKE: GO_ON_WITH_FLAGS,
  MESSAGE_SOLIDER_FINISHFLAGMAKE: END_FLAGS,
  MESSAGE_CAMP_RECEIVECAMP: COLLECT,
  MESSAGE_CAMP_CAMPLEVELUP: RAISE_CAMP,
} = NetMessageConst;

const taker = {
  goods(
    reply: ReplyOf<
      typeof QUICKEN_STUDY | typeof TRAIN | typeof QUICKEN_TRAINING | typeof BEGIN_FLAGS | typeof GO_ON_WITH_FLAGS
    >,
  ): void {
    if (reply.state === 0) applyItems(reply.changeItems);
  },
  /** Routes about fights send the changed items within their data. */
  price(
    reply: ReplyOf<typeof SIGN_UP | typeof ATTEMPT | typeof OTHER_OPPONENT | typeof HEAL | typeof QUICKEN_HEALING>,
  ): void {
    if (reply.state === 0) applyItems(reply.data.changeItems);
  },
  output(reply: ReplyOf<typeof STUDY | typeof COLLECT>): void {
    if (reply.state === 0) applyItems(reply.data.itemData);
  },
  building(reply: ReplyOf<typeof RAISE_CAMP>): void {
    if (reply.state === 0) applyItems(reply.data.items);
  },
  /** Shows the reward. The server sends only totals; `applyItems` finds out what is new in them. */
  booty(reply: ReplyOf<typeof END_TASK>): void {
    const data = reply.state === 0 ? applyItems(reply.items) : [];
    if (data.length) ViewController.getInstance().openView(ViewConst.Tips.RECEIVEREWARDVIEW, { data });
  },
  flags(reply: ReplyOf<typeof END_FLAGS>): void {
    if (reply.state !== 0) return;
    const flags = (reply.newFlagArr ?? []).map(({ selfID }) => ({ itemID: selfID, count: 1, type: 'flag' as const }));
    const data = [...applyItems(reply.changeItems), ...flags];
    if (data.length) ViewController.getInstance().openView(ViewConst.Tips.RECEIVEREWARDVIEW, { data });
  },
};

for (const route of [QUICKEN_STUDY, TRAIN, QUICKEN_TRAINING, BEGIN_FLAGS, GO_ON_WITH_FLAGS])
  MessageHelper.on(route, taker, taker.goods);
for (const route of [SIGN_UP, ATTEMPT, OTHER_OPPONENT, HEAL, QUICKEN_HEALING])
  MessageHelper.on(route, taker, taker.price);
for (const route of [STUDY, COLLECT]) MessageHelper.on(route, taker, taker.output);
MessageHelper.on(END_TASK, taker, taker.booty);
MessageHelper.on(RAISE_CAMP, taker, taker.building);
MessageHelper.on(END_FLAGS, taker, taker.flags);
