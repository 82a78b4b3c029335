/** A card for soldiers of one kind: face, name, rank, and how many. The cards are large where there are few of them. */
import { LanguageManager } from '../../../app/util/LanguageManager';
import { ComponentButton, label, note, slip } from '../../../engine/index';
import { SoliderCfg } from '../data/tables/SoliderCfg';
import { SoldierFace } from '../frame/SoldierFace';

export const CARDS = {
  small: { width: 316, height: 150, face: 118, edge: 16, words: 34, rank: 28, count: 46 },
  /** Three of them stand side by side on a page. */
  medium: { width: 500, height: 196, face: 148, edge: 24, words: 50, rank: 34, count: 70 },
  large: { width: 560, height: 196, face: 148, edge: 24, words: 50, rank: 34, count: 70 },
} as const;
const RANKS = 5;

export class KindCard extends ComponentButton {
  private readonly face: SoldierFace;
  private readonly words: ReturnType<typeof label>;
  readonly soldierLevel: ReturnType<typeof note>;
  readonly soldierCount: ReturnType<typeof label>;
  readonly quality = this.controller('quality', RANKS);

  /** `areHurt` shows the number in red. `name` and `picture` name the controls with the soldiers' name and face. */
  constructor(size: keyof typeof CARDS = 'small', { areHurt = false, name = 'title', picture = 'icon' } = {}) {
    const { width, height, face, edge, words, rank, count } = CARDS[size];
    super({ width, height });
    const left = edge * 2 + face;
    const room = width - left - edge;
    this.face = new SoldierFace(face);
    this.words = label({ size: words, fit: room }).at({ name });
    this.soldierLevel = note({ size: rank });
    this.soldierCount = label({ size: count, color: areHurt ? 'seal' : 'jade', fit: room * 0.7 });
    this.face.picture.name = picture;
    this.compose(
      slip({ width, height }).at({ left: 0, top: 0, solid: false }),
      this.face.at({ left: edge, top: edge }),
      this.words.at({ left, top: edge - 2 }),
      this.soldierLevel.at({ left, top: edge + words * 1.25 }),
      this.soldierCount.at({ right: edge + 4, bottom: edge - 8 }),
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
