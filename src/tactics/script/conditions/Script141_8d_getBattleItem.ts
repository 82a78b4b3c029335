/** Reports a completed task to the server during a battle, and shows the reward. */
import { toast } from '../../../app/popups/toast';
import { holdEvent } from '../../../map/holdEvent';
import type { ReplyOf } from '../../../net/routes';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { ObjectManager } from '../../../state/ObjectManager';
import { SRPGApp } from '../../SRPGApp';
import { codes } from '../codes';
import { Script } from '../Script';

/** In these reports, the event with this id represents all battles. */
const EVENT = 1;
const DONE = 0;
const DONE_BEFORE = 6;

export class Script141_8d_getBattleItem extends Script {
  taskId = '';

  constructor() {
    super(codes.CMD_GET_BATTLE_ITEM);
  }

  override HandleScript(): number {
    const { taskId } = this;
    const map = ObjectManager.$gameMap;
    const letGo = holdEvent();
    services.HttpManager.completeTask(
      taskId,
      EVENT,
      SRPGApp.history.game_scene,
      (reply: ReplyOf<'game/completetask'>) => {
        if (reply.state === DONE) map.finishTask(reply);
        else if (reply.state === DONE_BEFORE) toast(Functions.getMultilingualString(111, 2, '任务不能重复完成'));
        if (map._activityTaskId === taskId) map._activityTaskId = null;
        letGo();
      },
    );
    return 0;
  }
}
