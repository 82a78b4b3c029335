/** Sends enemies into battle. */
import type { ByteReader } from '../../../engine/base/ByteReader';
import { clamp } from '../../../engine/base/num';
import { Const } from '../../Const';
import { SRPGApp } from '../../SRPGApp';
import { codes } from '../codes';
import { Script } from '../Script';
import { variableIdOf } from '../units/who';
import { lowestLevel } from '../values/variables';
import { dispatch, loadImages, type ScriptDispatchOneEnemy } from './dispatch';

const ALIAS = 20_000;

export class Script71_47_DispatchEnemy extends Script {
  units: ScriptDispatchOneEnemy[] = [];

  constructor() {
    super(codes.CMD_DISPATCH_ENEMY);
  }

  override initPara(buffer: ByteReader, position: number): number {
    const end = super.initPara(buffer, position);
    loadImages(this.units);
    return end;
  }

  override HandleScript(): number {
    const { history, modConst } = SRPGApp;
    for (const posting of this.units) posting.actor_id = variableIdOf(posting.actor_id);
    dispatch(this.units, {
      relation: Const.ACTOR_RELATION_ENEMY,
      units: history.battleEnemy,
      most: modConst.NEW_MAX_ENEMY_ARMY_NUM,
      alias: ALIAS,
      levelOf: (_, asked) => Math.max(clamp(asked, 1, history.GetMaxEnemyLevel()), lowestLevel()),
    });
    return 0;
  }
}
