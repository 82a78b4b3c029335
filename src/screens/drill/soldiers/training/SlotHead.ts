/** The head of a slot: the soldiers' face with their rank, and their name. */
import { loadSoldierface } from '../../../../app/resources/addresses';
import { Component, label } from '../../../../engine/index';
import { SoliderCfg } from '../../data/tables/SoliderCfg';
import { SoldierFace } from '../../frame/SoldierFace';

const FACE = 132;

export class SlotHead extends Component {
  readonly face = new SoldierFace(FACE);
  readonly words = label({ size: 38, fit: 340 }).at({ name: 'title' });

  constructor() {
    super({ width: 504, height: FACE });
    this.face.picture.name = 'soldierLoader';
    this.face.count.name = 'quality';
    this.compose(this.face.at({ left: 0, top: 0 }), this.words.at({ left: 156, top: -4 }));
  }

  show(kind: number, rank: number): void {
    this.face.show(kind, String(rank));
    this.title = SoliderCfg.getInstance().getSoldierCfgById(kind)?.name ?? '';
  }

  /** Shows an empty face while the player has chosen no soldiers. */
  showNobody(words: string): void {
    this.face.show(0, '0');
    this.face.picture.skin = loadSoldierface();
    this.title = words;
  }
}
