/** One thing that work on a piece costs, with words below its picture. */
import { StringUtil } from '../../app/util/StringUtil';
import { ComponentButton, colorOf, ground, label } from '../../engine/index';
import { ThingCell } from '../../things/ThingCell';
import { ownedOf, type Thing } from '../../things/thing';

interface BoxLook {
  width?: number;
  height?: number;
  /** Width and height of the picture. */
  size?: number;
  names?: { picture: string; words: string };
}

export class CostBox extends ComponentButton {
  readonly thing: ThingCell;
  readonly words;

  constructor({ width = 200, height = 194, size = 124, names }: BoxLook = {}) {
    super({ width, height });
    this.handCursor = false;
    this.thing = new ThingCell({ size, name: false, names: { picture: names?.picture ?? '' } });
    this.words = label({ size: 29, fit: width - 16 });
    this.words.name = names?.words ?? '';
    this.compose(ground('row'), this.thing.at({ centerX: 0, top: 14 }), this.words.at({ centerX: 0, top: size + 22 }));
  }

  /** Shows the needed amount and the player's own. The words are red while he has too little. */
  showNeed(cost: Thing & { count: number }): void {
    const owned = ownedOf(cost);
    this.thing.show(cost, { count: '' });
    this.words.text = `${cost.count}/${StringUtil.getNumberFourByWan(owned)}`;
    this.words.color = colorOf(owned < cost.count ? 'seal' : 'ink');
  }
}

/** Shows one cost in each box, and hides the boxes that are left. */
export function showNeeds(boxes: readonly CostBox[], costs: readonly Parameters<CostBox['showNeed']>[0][]): void {
  boxes.forEach((box, index) => {
    const cost = costs[index];
    box.visible = !!cost;
    if (cost) box.showNeed(cost);
  });
}
