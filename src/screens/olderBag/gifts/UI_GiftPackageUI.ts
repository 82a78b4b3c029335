/** Layout of a gift from which the player chooses one thing, and of a second panel for a gift inside it. */
import { QUESTION } from '../../../app/popups/layouts/shared';
import { REG } from '../../../engine/base/registry';
import { checkBox, closeButton, dimmed, frame, Layout, label, list, primaryButton } from '../../../engine/index';
import { BagStage } from '../../../things/shelves/BagStage';
import { ThingCell, thingCells } from '../../../things/ThingCell';

const WIDTH = 1260;
/** Form of a list with rewards: six are in view, and more can be scrolled to sideways. */
const REWARDS = { columns: 6, gap: 10, sideways: true, scroll: 'arrows', fit: true } as const;

/** A reward to choose from. A tap on its picture explains it, a tap on the box below chooses it. */
export class ChoiceCell extends Layout {
  readonly reward = new ThingCell({ color: 'ink', tap: false, glow: true });
  readonly CheckBox_this = checkBox();

  constructor() {
    super({ width: 190, height: 250 });
    this.compose(this.reward.at({ left: 0, top: 6 }), this.CheckBox_this.at({ centerX: 0, bottom: 0 }));
  }
}

export class GiftContentsUI extends Layout {
  readonly Text_giftName_1 = label({ size: 34 });
  readonly Text_changeWay_1 = label({ color: 'seal' });
  readonly List_hero_1 = list(thingCells({ color: 'ink', glow: true }), REWARDS);
  readonly Button_closeSee = closeButton();

  constructor() {
    super();
    const sheet = { ...QUESTION, width: WIDTH, gap: 30 };
    this.compose(
      dimmed(0.7),
      frame('查看奖励', sheet, this.Text_giftName_1, this.Text_changeWay_1, this.List_hero_1, this.Button_closeSee),
    );
  }
}

export class UI_GiftPackageUI extends Layout {
  readonly Text_number = label({ size: 30, color: 'goldLight', outline: 3 });
  readonly gift = new BagStage('piece', this.Text_number.at({ left: 30, top: 98 }));
  readonly Text_giftName = this.gift.words.at({ name: 'Text_giftName' });
  readonly Text_changeWay = label({ color: 'seal' });
  readonly List_hero = list(ChoiceCell, REWARDS);
  readonly Button_get = primaryButton('确 认');
  readonly Button_close = closeButton();
  readonly Panel_see = new GiftContentsUI().at({ visible: false });

  constructor() {
    super();
    this.compose(
      dimmed(0.7),
      frame(
        '选择奖励',
        { ...QUESTION, width: WIDTH, gap: 22, padding: [104, 24, 30, 24] },
        this.gift,
        this.Text_changeWay,
        this.List_hero,
        this.Button_get,
        this.Button_close,
      ),
      this.Panel_see,
    );
  }
}

REG('ui.UI_GiftPackageUI', UI_GiftPackageUI);
