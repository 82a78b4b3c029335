/** What the bag tells of the chosen piece, item or shards: picture and name, everything else below, or that there is none. */
import { AttributePair } from '../../../app/popups/layouts/AttributePair';
import { Section, TEXT_WIDTH } from '../../../app/popups/layouts/shared';
import {
  type Button,
  button,
  Component,
  column,
  type DisplayNode,
  divider,
  label,
  note,
  primaryButton,
  rich,
  row,
  smallButton,
} from '../../../engine/index';
import { ThingCell } from '../../things/ThingCell';

const SIZE = { width: TEXT_WIDTH, height: 808 };
const ACTION = { width: 188 };
const PICTURE = 144;

const picture = () => new ThingCell({ size: PICTURE, name: false, tap: false, glow: true });
const name = () => label({ size: 40 });
const detail = () => rich('', { size: 28 });

export class Pane extends Component {
  /** Everything but the buttons. */
  private readonly details = column({ align: 'start', gap: 16, width: SIZE.width });
  private actions: readonly Button[] = [];
  private readonly nothing = note('空空如也', { size: 34 });

  constructor() {
    super(SIZE);
  }

  /** Of all its buttons only these. */
  offers(...actions: readonly Button[]): void {
    for (const action of this.actions) action.visible = actions.includes(action);
  }
  /** False: there is nothing on the page. */
  showsAny(any: boolean): void {
    this.details.visible = any;
    this.nothing.visible = !any;
  }

  protected fill(
    thing: ThingCell,
    names: readonly DisplayNode[],
    more: DisplayNode | null,
    texts: readonly DisplayNode[],
    actions: readonly Button[],
  ): void {
    this.actions = actions;
    const top = row(
      { gap: 24, width: SIZE.width, height: PICTURE, align: 'start' },
      thing,
      column({ align: 'start', gap: 8 }, ...names),
      more?.at({ right: 0, top: 0 }),
    );
    this.details.addChildren(top, divider(), ...texts);
    this.compose(
      this.details.at({ left: 0, top: 0 }),
      this.nothing.at({ centerX: 0, top: 300 }),
      row({ gap: 18 }, ...actions).at({ centerX: 0, bottom: 0 }),
    );
  }
}

export class EquipPane extends Pane {
  readonly itemDesc = picture();
  readonly itemName = name();
  readonly ItemType = note();
  readonly qualityDes = label({ size: 28 });
  readonly attributes = new AttributePair();
  readonly descTop = new Section('characteristic', 'descTop', '', 270);
  readonly descButtom = new Section('job', 'descButtom', '', 76);
  readonly infoBtn = smallButton('说 明');
  readonly refineBtn = primaryButton('强 化', ACTION);
  readonly resolveBtn = button('分 解', ACTION);
  readonly restoreBtn = button('还 原', ACTION);
  readonly changeClothesBtn = primaryButton('穿 戴', ACTION);
  readonly unfixClothesBtn = button('卸 下', ACTION);

  constructor() {
    super();
    this.fill(
      this.itemDesc,
      [this.itemName, row({ gap: 12 }, this.qualityDes, this.ItemType)],
      this.infoBtn,
      [this.attributes, this.descTop, this.descButtom],
      [this.refineBtn, this.resolveBtn, this.restoreBtn, this.changeClothesBtn, this.unfixClothesBtn],
    );
  }
}

export class PropPane extends Pane {
  readonly propItem = picture();
  readonly propItemName = name();
  readonly propItemDesc = detail();
  readonly info = new Section('itemInfoTop', 'propItemButtomDesc', '', 400);
  readonly itemUseBtn = primaryButton('使 用', ACTION);
  readonly itemExchangeBtn = button('合 成', ACTION);

  constructor() {
    super();
    const actions = [this.itemUseBtn, this.itemExchangeBtn];
    this.fill(this.propItem, [this.propItemName, this.propItemDesc], null, [this.info], actions);
  }
}

export class SoulPane extends Pane {
  readonly soulItem = picture();
  readonly soulItemName = name();
  readonly numTxt = detail();
  readonly use = new Section('soulInfoTop', 'soulDescTop');
  readonly source = new Section('soulInfoButtom', 'soulDescButtom');
  readonly soulInfoBtn = smallButton('说 明');

  constructor() {
    super();
    this.fill(this.soulItem, [this.soulItemName, this.numTxt], this.soulInfoBtn, [this.use, this.source], []);
  }
}
