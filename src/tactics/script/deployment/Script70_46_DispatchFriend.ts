/** Sends friends into battle. Units from the player's army keep their own level. */
import { clamp } from '../../../engine/base/num';
import { Const } from '../../Const';
import { SRPGApp } from '../../SRPGApp';
import { codes } from '../codes';
import { DispatchScript } from './DispatchScript';
import { dispatch, type ScriptDispatchOneFriend } from './dispatch';

const ALIAS = 30_000;

export class Script70_46_DispatchFriend extends DispatchScript<ScriptDispatchOneFriend> {
  constructor() {
    super(codes.CMD_DISPATCH_FRIEND);
  }

  override HandleScript(): number {
    const { history, modConst } = SRPGApp;
    const army = history.ownArmy.slice(0, history.ownArmyNum);
    dispatch(this.units, {
      relation: Const.ACTOR_RELATION_FRIEND,
      units: history.battleFriend,
      most: modConst.NEW_MAX_FRIEND_ARMY_NUM,
      alias: ALIAS,
      levelOf: ({ actor_id }, level) => (army.includes(actor_id) ? null : clamp(level, 1, history.GetMaxActorLevel())),
    });
    return 0;
  }
}
