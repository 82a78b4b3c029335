/** A card for soldiers of one kind: face, name, strength and number. Without soldiers it is a free place. */
import { LanguageManager } from '../../../app/util/LanguageManager';
import { ComponentButton, column, label, row, shownOn } from '../../../engine/index';
import { ManoeuvreDataManage } from '../data/ManoeuvreDataManage';
import type { OwnedSoldiers } from '../data/records';
import { cardGround } from './parts';
import { SoldierFace } from './SoldierFace';

export const SOLDIER_CARD = { width: 254, height: 140 };
const FACE = 92;
const TEXTS = SOLDIER_CARD.width - FACE - 26;
const [FILLED, EMPTY] = [0, 1];

const text = (key: string, value?: number) => LanguageManager.getlocal(`ManoeuvreAcceptTaskView${key}`, [value]);

/** Combat power of so many soldiers of a kind. */
export const soldierPower = (kind: number, count: number): number =>
  ManoeuvreDataManage.getInstance().getSingleSoldierFight(kind) * count;

export class SoldierCard extends ComponentButton {
  readonly face = new SoldierFace(FACE);
  readonly words = label({ size: 27, fit: TEXTS }).at({ name: 'title' });
  readonly soldierFight = label({ size: 26, color: 'seal', fit: TEXTS });
  readonly soldierCount = label({ size: 26, color: 'inkSoft', fit: TEXTS });
  private readonly free = label({ size: 32, color: 'inkSoft' });
  private readonly soldiers = row(
    { gap: 10 },
    this.face,
    column({ gap: 4, align: 'start' }, this.words, this.soldierFight, this.soldierCount),
  );
  private readonly ground = cardGround(SOLDIER_CARD);
  readonly isNone = this.controller(
    'isNone',
    2,
    shownOn(FILLED, this.soldiers),
    shownOn(EMPTY, this.free),
    (page) => void this.ground.at({ alpha: page === EMPTY ? 0.6 : 1 }),
  );

  constructor() {
    super(SOLDIER_CARD);
    this.free.text = text('EmptyTxt');
    this.compose(this.ground, this.soldiers.at({ left: 12, centerY: 0 }), this.free.at({ centerX: 0, centerY: 0 }));
  }

  show(soldiers: Pick<OwnedSoldiers, 'soldierCfg'> | null, count = 0): this {
    this.isNone.selectedIndex = soldiers ? FILLED : EMPTY;
    if (!soldiers) return this;
    const { id, name } = soldiers.soldierCfg;
    this.face.show(id);
    this.title = name;
    this.soldierFight.text = text('Fight', soldierPower(id, count));
    this.soldierCount.text = text('Count', count);
    return this;
  }
}
