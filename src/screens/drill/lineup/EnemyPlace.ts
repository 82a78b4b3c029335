/** The right end of a lane: the enemy's legion, or a flag where nobody stands or the attacker is not known yet. */
import { ActorsCfg } from '../../../app/readers/ActorsCfg';
import { loadSoldierface } from '../../../app/resources/addresses';
import { Component, hint, readableSize } from '../../../engine/index';
import type { SeenLegion } from '../data/legions/seenLegions';
import { SoliderCfg } from '../data/tables/SoliderCfg';
import type { Lane } from '../fight/lanes';
import { Squad } from '../fight/Squad';
import { Post } from '../frame/Post';
import { FRONT, flagSize, LineupPlace } from './LineupPlace';
import { NamePlate } from './NamePlate';

/** Size of the plate for letters of this size. Letters are larger on a phone, and the plate grows with them. */
const PLATE = { width: 226, letters: 24 };

export class EnemyPlace extends Component {
  constructor(lane: Lane, enemy: SeenLegion | null | 'unknown') {
    super({ width: LineupPlace.WIDTH, height: lane.height });
    this.mouseEnabled = false;
    const front = { x: this.width - FRONT.x, y: lane.height - FRONT.bottom };
    if (enemy && enemy !== 'unknown') {
      const squad = new Squad();
      squad.muster(enemy.soliderData, 'wu', lane);
      squad.scaleX = -1;
      this.compose(squad.at(front), this.plateOf(enemy).at({ right: 18, centerY: 0 }));
      return;
    }
    const post = new Post(enemy ? 'redAttacks' : 'postEmpty').at({ ...front, x: front.x + 150 }).scale(flagSize(lane));
    this.compose(post, hint(enemy ? '来者何人，尚未可知' : '无人防守').at({ right: 18, centerY: 0 }));
  }

  /** Shows the legion's general and its largest kind of soldiers. */
  private plateOf({ soliderData: { soliderID, soliderNumber }, actorData }: SeenLegion): NamePlate {
    const kind = soliderID[soliderNumber.indexOf(Math.max(...soliderNumber))]!;
    const soldiers = SoliderCfg.getInstance().getSoldierCfgById(kind);
    const general = ActorsCfg.getInstance().getActorsItemCfgById(actorData.actorID);
    const men = `${soliderNumber.reduce((sum, count) => sum + count, 0)}人`;
    const kindName = soldiers?.name ?? '';
    const plate = new NamePlate((PLATE.width * readableSize(PLATE.letters)) / PLATE.letters);
    plate.show(
      loadSoldierface(soldiers?.faceName ?? 'none_1'),
      general?.name ?? kindName,
      general ? `${kindName} ${men}` : men,
    );
    return plate;
  }
}
