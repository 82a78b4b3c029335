/** A legion of the other side: its general and its soldiers, over the place that will meet it. */

import { ActorsCfg } from '../../../app/readers/ActorsCfg';
import { loadFace } from '../../../app/resources/addresses';
import { Component, fillList, ground, headFrame, Image, label, list, row } from '../../../engine/index';
import type { SeenLegion } from '../data/legions/seenLegions';
import { SoldierFace } from '../frame/SoldierFace';
import { CARD } from './ManoeuvreBattleLineupItem';

const SIZE = 84;
const KINDS = 2;

export class EnemyLegion extends Component {
  private readonly face = new Image();
  private readonly general = headFrame({ icon: this.face, quality: 6, size: SIZE });
  private readonly soldiers = list(() => new SoldierFace(SIZE), {
    columns: KINDS,
    gap: 4,
    height: SIZE,
    fit: true,
    scroll: 'hidden',
    sideways: true,
  });
  private readonly nobody = label('无人防守', { size: 28, color: 'inkSoft' });
  private readonly filled = row({ gap: 4 }, this.general, this.soldiers);

  constructor() {
    super({ width: CARD.width, height: 104 });
    this.compose(ground('row'), this.filled, this.nobody.at({ centerX: 0, centerY: 0 }));
  }

  show(legion: SeenLegion | null): void {
    this.filled.visible = !!legion;
    this.nobody.visible = !legion;
    if (!legion) return;
    const { soliderID, soliderNumber } = legion.soliderData;
    const hero = ActorsCfg.getInstance().getActorsItemCfgById(legion.actorData.actorID);
    this.general.visible = !!hero;
    this.face.skin = hero ? loadFace(hero.faceName) : '';
    const kinds = soliderID.map((kind, place) => ({ kind, count: soliderNumber[place]! }));
    // Those of whom there are most are seen at once, the others by dragging.
    kinds.sort((one, other) => other.count - one.count);
    fillList(this.soldiers, kinds, (cell, { kind, count }) => cell.show(kind, String(count)));
  }
}
