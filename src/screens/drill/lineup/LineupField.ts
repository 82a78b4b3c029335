/** The field of the coming fight: chosen legions at the left, each against the one that it will meet. */
import { Component, DisplayNode, fillList, Image, list } from '../../../engine/index';
import { DRILL_FIELD } from '../../../plans/drill/lanes';
import { MOST_LEGIONS } from '../../../state/sharedRules';
import type { LegionItemData } from '../data/legions/LegionItemData';
import type { SeenLegion } from '../data/legions/seenLegions';
import { Camps } from '../fight/Camps';
import { LaneGround } from '../fight/LaneGround';
import type { Lane } from '../fight/lanes';
import { Post } from '../frame/Post';
import { EnemyPlace } from './EnemyPlace';
import { FRONT, flagSize, LineupPlace, POST_AT } from './LineupPlace';

export const SIZE = { width: 1472, height: 648 };
/** Area of the lanes, which lie before the camps over the whole width. */
const GROUND = { top: 212, height: 428, gap: 10 };
/** Scale of the picture with the camps. */
const ZOOM = 0.8;
const CAMPS = { x: (SIZE.width - DRILL_FIELD.width * ZOOM) / 2, y: -240 };
const SWORDS = 150;
/** Flags of the places that are not needed yet. They stand before the camps. */
const RESERVE = { x: 596, y: GROUND.top - 4, apart: 44, size: 0.3 };

/** Shares the ground among the lanes. Few legions stand in two ranks, many in one rank each. */
function laneOf(count: number): Lane {
  const height = GROUND.height / count;
  return count < 3 ? { height, ranks: 2, size: count < 2 ? 1.16 : 0.68 } : { height, ranks: 1, size: height / 210 };
}

const makePost = (index: number, x: number, y: number, size: number): Post => {
  const post = new Post().at({ x, y });
  post.number = index;
  return post.scale(size);
};

export class LineupField extends Component {
  private readonly camps = new Camps();
  private readonly lanes = new DisplayNode();
  readonly selectList = list(() => new LineupPlace(laneOf(1)), { gap: 0, height: GROUND.height, scroll: 'hidden' });
  private count = 1;

  constructor() {
    super(SIZE);
    this.clip = true;
    this.compose(this.camps.at(CAMPS).scale(ZOOM), this.lanes, this.selectList.at({ left: 0, top: GROUND.top }));
  }

  /**
   * Shows the chosen legions, and a free place while one is left. Without `enemies` the attackers are not known yet.
   */
  show(chosen: readonly LegionItemData[], enemies: readonly (SeenLegion | null)[] | null): void {
    const places = chosen.length < MOST_LEGIONS ? [...chosen, null] : chosen;
    const count = Math.max(places.length, 1 + (enemies?.findLastIndex(Boolean) ?? -1));
    const lane = laneOf(count);
    if (count !== this.count) this.selectList.itemRender = () => new LineupPlace(lane);
    this.count = count;
    this.camps.isDefence = !enemies;
    this.lanes.destroyChildren();
    for (let index = 0; index < count; index++) {
      const top = GROUND.top + index * lane.height;
      const enemy = enemies ? (enemies[index] ?? null) : 'unknown';
      this.lanes.addChildren(
        new LaneGround(index + 1, SIZE.width, lane.height - GROUND.gap).at({ x: 0, y: top + GROUND.gap / 2 }),
        this.swords(!!chosen[index] && !!enemies?.[index], top + lane.height / 2, lane.height),
        new EnemyPlace(lane, enemy).at({ x: SIZE.width - LineupPlace.WIDTH, y: top }),
      );
      if (index >= places.length)
        this.lanes.addChild(makePost(index, POST_AT, top + lane.height - FRONT.bottom, flagSize(lane)));
    }
    for (let index = count; index < MOST_LEGIONS; index++)
      this.lanes.addChild(makePost(index, RESERVE.x + (index - count) * RESERVE.apart, RESERVE.y, RESERVE.size));
    fillList(this.selectList, places, (cell, legion, index) => cell.initItem(index, legion));
  }

  private swords(meet: boolean, y: number, room: number): Image {
    const image = new Image(`image/drill/${meet ? 'swords' : 'swordsApart'}.png`);
    return image.at({ x: SIZE.width / 2, y, anchorX: 0.5, anchorY: 0.5 }).scale(Math.min(0.8, (room * 0.62) / SWORDS));
  }
}
