/** Soldiers of one kind on a card: face, name, rank, and how many. */
import { LanguageManager } from '../../../app/util/LanguageManager';
import { ComponentButton, column, ground, label, note } from '../../../engine/index';
import { SoliderCfg } from '../data/tables/SoliderCfg';
import { SoldierFace } from '../frame/SoldierFace';

export const CARD = { width: 312, height: 152 };
const RANKS = 5;

export class KindCard extends ComponentButton {
  private readonly face = new SoldierFace(120);
  private readonly words = label({ size: 32, fit: 150 });
  readonly soldierLevel = note({ size: 26 });
  readonly soldierCount = label({ size: 40, color: 'jade', fit: 150 });
  readonly quality = this.controller('quality', RANKS);

  /** What others call the name and the picture. */
  constructor(name = 'title', picture = 'icon') {
    super(CARD);
    this.words.name = name;
    this.face.picture.name = picture;
    this.compose(
      ground('row'),
      this.face.at({ left: 16, top: 16 }),
      column({ gap: 2, align: 'start' }, this.words, this.soldierLevel, this.soldierCount).at({
        left: 152,
        centerY: 0,
      }),
    );
  }

  show(kind: number, rank: number, count: number): void {
    this.face.show(kind);
    this.quality.selectedIndex = rank;
    this.face.frame.quality = rank;
    this.words.text = SoliderCfg.getInstance().getSoldierCfgById(kind)?.name ?? '';
    this.soldierLevel.text = LanguageManager.getlocal('ManoeuvreSoldierViewSoldierLevel', [rank]);
    this.soldierCount.text = String(count);
  }
}
