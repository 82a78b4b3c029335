/**
 * Fills the player's side up to a maximum number: first with the units that must take part, then with the army in its
 * order.
 */
import { SRPGApp } from '../../SRPGApp';
import { codes } from '../codes';
import { Script } from '../Script';
import { storyIdOf } from '../units/who';

const PLACES = [1, 2, 3, 4, 5] as const;

export class Script74_4a_ConfigOwnForce extends Script {
  /** Stage for which the side was last cleared. Another command on the same stage only adds units. */
  static scene_flag = -1;

  num = 0;
  out_actor_index1 = -1;
  out_actor_index2 = -1;
  out_actor_index3 = -1;
  out_actor_index4 = -1;
  out_actor_index5 = -1;
  in_actor_index1 = -1;
  in_actor_index2 = -1;
  in_actor_index3 = -1;
  in_actor_index4 = -1;
  in_actor_index5 = -1;

  constructor() {
    super(codes.CMD_CONFIG_OWN_FORCE);
  }

  override HandleScript(): number {
    const { history, modConst } = SRPGApp;
    if (Script74_4a_ConfigOwnForce.scene_flag !== history.game_scene) {
      history.battleOwn = [];
      Script74_4a_ConfigOwnForce.scene_flag = history.game_scene;
    }
    const required = PLACES.map((place) => storyIdOf(this[`out_actor_index${place}` as const]));
    const excluded = PLACES.map((place) => storyIdOf(this[`in_actor_index${place}` as const]));
    for (const id of required) if (history.actors[id]) history.AddBattleOwn(id);
    for (const id of history.ownArmy.slice(0, history.ownArmyNum)) {
      if (history.battleOwn.length >= this.num) break;
      if (!required.includes(id) && !excluded.includes(id)) history.AddBattleOwn(id);
    }
    if (modConst.SPECIAL_CALC_GOOD_LEVEL) history.SpecialCalcBaseLevel();
    else history.CalcBaseLevel();
    return 0;
  }
}
