/** A gift from which the player chooses one thing, and beside it what a gift within holds. */
import { QUESTION } from '../../../app/popups/layouts/shared';
import {
  checkBox,
  closeButton,
  dimmed,
  frame,
  Layout,
  label,
  list,
  note,
  primaryButton,
  row,
} from '../../../engine/index';
import { REG } from '../../../engine/registry';
import { ThingCell, things } from '../../things/ThingCell';

const WIDTH = 1000;
/** Four in view; more are reached sideways. */
const REWARDS = { columns: 4, gap: 20, sideways: true, scroll: 'hidden', fit: true } as const;

/** A tap on the picture explains the reward, one below it chooses it. */
export class ChoiceCell extends Layout {
  readonly reward = new ThingCell({ color: 'ink', tap: false });
  readonly CheckBox_this = checkBox();

  constructor() {
    super({ width: 190, height: 250 });
    this.compose(this.reward.at({ left: 0, top: 6 }), this.CheckBox_this.at({ centerX: 0, bottom: 0 }));
  }
}

export class GiftContentsUI extends Layout {
  readonly Text_giftName_1 = label({ size: 34 });
  readonly Text_changeWay_1 = label({ color: 'seal' });
  readonly List_hero_1 = list(things({ color: 'ink' }), REWARDS);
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
  readonly Text_giftName = label({ size: 34 });
  readonly Text_number = note({ size: 30 });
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
        { ...QUESTION, width: WIDTH, gap: 30 },
        row({ gap: 30 }, this.Text_giftName, this.Text_number),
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
