/** A legion drawn up on the field: its soldiers in ranks, and before them the general and the flag. */
import { Component, DisplayNode, ease, Image, tween } from '../../../engine/index';
import { GENERAL, generalAddress, NOBODY } from '../../../plans/drill/legion';
import { REVIEW } from '../../../plans/drill/muster';
import type { CustomLegionSoliderData } from '../data/legions/CustomLegionSoliderData';
import { FlagPole } from '../frame/FlagPole';
import { Trooper } from '../frame/Trooper';
import { standInRanks } from './ranks';

const GENERAL_AT = { x: 606, y: 664 };
const POLE_AT = { x: 250, y: 642 };
/** Way of a new general to his place: its length, and its time. */
const WAY = { distance: 420, ms: 600 };

export class LegionField extends Component {
  private readonly ranks = new DisplayNode();
  private readonly pole = new FlagPole();
  private readonly general = new Image();
  private leader = '';

  constructor() {
    super(REVIEW);
    this.compose(
      new Image('image/drill/review.jpg'),
      this.ranks,
      this.pole.at(POLE_AT),
      this.general.at({ y: GENERAL_AT.y - GENERAL.height + GENERAL.ground }),
    );
  }

  /** `general` is the name of the general's battle pictures, `flag` that of the flag's picture; "" for none. */
  show(general: string, flag: string, soldiers: readonly CustomLegionSoliderData[]): void {
    this.ranks.destroyChildren();
    for (const { face, x, y, size } of standInRanks(soldiers)) {
      this.ranks.addChild(new Trooper().dress(face, 'shu').scale(size).place(x, y));
    }
    this.pole.flag = flag;
    this.lead(general || NOBODY);
  }

  /** Shows the general. A new one rides up from the left. */
  private lead(sheet: string): void {
    if (sheet === this.leader) return;
    const x = GENERAL_AT.x - GENERAL.width / 2;
    this.general.skin = generalAddress(sheet);
    this.general.x = this.leader ? x - WAY.distance : x;
    if (this.leader) tween(this.general, { x }, WAY.ms, ease.quadOut, { replace: true });
    this.leader = sheet;
  }
}
