/** A card for soldiers of one kind: face, name, strength and number. Without soldiers it is a free place. */
import { LanguageManager } from '../../../app/util/LanguageManager';
import { ComponentButton, column, label, row, shownOn } from '../../../engine/index';
import { ManoeuvreDataManage } from '../data/ManoeuvreDataManage';
import type { OwnedSoldiers } from '../data/records';
import { cardGround } from './parts';
import { SoldierFace } from './SoldierFace';

export const CARD = { width: 254, height: 140 };
export const LOW_CARD = { width: CARD.width, height: 88 };
const FACE = 92;
const TEXTS = CARD.width - FACE - 26;
const [FILLED, EMPTY] = [0, 1];

const text = (key: string, value?: number) => LanguageManager.getlocal(`ManoeuvreAcceptTaskView${key}`, [value]);

/** Combat power of so many soldiers of a kind. */
export const strengthOf = (kind: number, count: number): number =>
  ManoeuvreDataManage.getInstance().getSingleSoldierFight(kind) * count;

export class SoldierCard extends ComponentButton {
  readonly face = new SoldierFace(FACE);
  readonly words = label({ size: 27, fit: TEXTS }).at({ name: 'title' });
  readonly soldierFight = label({ size: 26, color: 'seal', fit: TEXTS });
  readonly soldierCount = label({ size: 26, color: 'inkSoft', fit: TEXTS });
  private readonly free = label({ size: 32, color: 'inkSoft' });
  readonly isNone: ReturnType<typeof this.controller>;

  /** Where soldiers of the kind stand above the card, it shows no face and is lower. */
  constructor(hasFace = true) {
    const size = hasFace ? CARD : LOW_CARD;
    super(size);
    const { face, words, soldierFight, soldierCount, free } = this;
    const soldiers = hasFace
      ? row({ gap: 10 }, face, column({ gap: 4, align: 'start' }, words, soldierFight, soldierCount))
      : column({ gap: 2 }, row({ gap: 12 }, words, soldierCount), soldierFight);
    const ground = cardGround(size);
    this.isNone = this.controller('isNone', 2, shownOn(FILLED, ground, soldiers), shownOn(EMPTY, free));
    free.text = text('EmptyTxt');
    this.compose(
      ground,
      soldiers.at(hasFace ? { left: 12, centerY: 0 } : { centerX: 0, centerY: 0 }),
      free.at({ centerX: 0, centerY: 0 }),
    );
  }

  show(soldiers: Pick<OwnedSoldiers, 'soldierCfg'> | null, count = 0): this {
    this.isNone.selectedIndex = soldiers ? FILLED : EMPTY;
    if (!soldiers) return this;
    const { id, name } = soldiers.soldierCfg;
    this.face.show(id);
    this.title = name;
    this.soldierFight.text = text('Fight', strengthOf(id, count));
    this.soldierCount.text = text('Count', count);
    return this;
  }
}

/** The card below soldiers who stand there themselves. */
export class LowSoldierCard extends SoldierCard {
  constructor() {
    super(false);
  }
}
