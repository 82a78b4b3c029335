/** A legion drawn up on the field: its soldiers in ranks, and before them the general and the flag. */
import { FrameClip } from '../../../engine/clips/FrameClip';
import { Component, DisplayNode, ease, Image, tween } from '../../../engine/index';
import { CLOTH, clothAddress, GENERAL, generalAddress, NOBODY, POLE } from '../../../plans/drill/legion';
import { REVIEW } from '../../../plans/drill/muster';
import type { CustomLegionSoliderData } from '../data/legions/CustomLegionSoliderData';
import { Trooper } from '../frame/Trooper';
import { standInRanks } from './ranks';

const GENERAL_AT = { x: 606, y: 664 };
const POLE_AT = { x: 250, y: 642 };
/** From the pole's foot to where the cloth is tied. */
const CLOTH_AT = { x: 4, y: 492 };
const WAVE = 110;
/** How far he rides up, and how long that takes. */
const WAY = { distance: 420, ms: 600 };

export class LegionField extends Component {
  private readonly ranks = new DisplayNode();
  private readonly pole = new Image('image/drill/pole.png');
  private readonly cloth = new FrameClip('', CLOTH.frames);
  private readonly general = new Image();
  private leader = '';

  constructor() {
    super(REVIEW);
    this.compose(
      new Image('image/drill/review.jpg'),
      this.ranks,
      this.pole.at({ x: POLE_AT.x - POLE.width / 2, y: POLE_AT.y - POLE.height + POLE.ground }),
      this.cloth.at({ x: POLE_AT.x + CLOTH_AT.x - CLOTH.left, y: POLE_AT.y - CLOTH_AT.y - CLOTH.top }),
      this.general.at({ y: GENERAL_AT.y - GENERAL.height + GENERAL.ground }),
    );
    this.cloth.play(0, CLOTH.frames - 1, WAVE);
  }

  /** `general` is the name of his battle pictures, `flag` that of its picture; "" for none. */
  show(general: string, flag: string, soldiers: readonly CustomLegionSoliderData[]): void {
    this.ranks.destroyChildren();
    for (const { face, x, y, size } of standInRanks(soldiers)) {
      this.ranks.addChild(new Trooper().dress(face, 'shu').scale(size).place(x, y));
    }
    this.cloth.visible = flag !== '';
    if (flag) this.cloth.address = clothAddress(flag);
    this.lead(general || NOBODY);
  }

  /** Whoever takes command rides up from the left. */
  private lead(sheet: string): void {
    if (sheet === this.leader) return;
    const x = GENERAL_AT.x - GENERAL.width / 2;
    this.general.skin = generalAddress(sheet);
    this.general.x = this.leader ? x - WAY.distance : x;
    if (this.leader) tween(this.general, { x }, WAY.ms, ease.quadOut, { replace: true });
    this.leader = sheet;
  }
}
