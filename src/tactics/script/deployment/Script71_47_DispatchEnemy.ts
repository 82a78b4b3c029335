/** Sends enemies into battle. */
import { clamp } from '../../../engine/base/num';
import { Const } from '../../Const';
import { SRPGApp } from '../../SRPGApp';
import { codes } from '../codes';
import { variableIdOf } from '../units/who';
import { lowestLevel } from '../variables';
import { DispatchScript } from './DispatchScript';
import { dispatch, type ScriptDispatchOneEnemy } from './dispatch';

const ALIAS = 20_000;

export class Script71_47_DispatchEnemy extends DispatchScript<ScriptDispatchOneEnemy> {
  constructor() {
    super(codes.CMD_DISPATCH_ENEMY);
  }

  override HandleScript(): number {
    const { history, modConst } = SRPGApp;
    for (const posting of this.units) posting.actor_id = variableIdOf(posting.actor_id);
    dispatch(this.units, {
      relation: Const.ACTOR_RELATION_ENEMY,
      units: history.battleEnemy,
      most: modConst.NEW_MAX_ENEMY_ARMY_NUM,
      alias: ALIAS,
      levelOf: (_, level) => Math.max(clamp(level, 1, history.GetMaxEnemyLevel()), lowestLevel()),
    });
    return 0;
  }
}
