/** The panes of the older bag that describe its things: one for equipment, one for everything else. */
import { area, type Button, button, Image, label, primaryButton, row, type Text } from '../../../engine/index';
import { BagStage, STAGE_WIDTH } from '../../../things/shelves/BagStage';
import { detailButton, EquipPane, Pane, Paragraph } from '../../bag/pages/panes';

const TOOL = { width: 138, height: 88 };
/**
 * Place of the awning over a piece for sale. It hangs from the frame of the sheet, so that five traits have room below.
 */
const AWNING = { top: -36, room: 12 };

const fact = (color: 'paper' | 'goldLight') => label({ size: 30, color, outline: 3 });
/** Facts below the name, on the table. */
const factsBelowName = (...facts: readonly Text[]) => row({ gap: 12 }, ...facts).at({ left: 30, top: 98 });

/** The pane of the newer bag, with one more button: recasting. */
export class PiecePane extends EquipPane {
  readonly Buttton_info = this.infoBtn;
  readonly Button_equipup = this.refineBtn;
  readonly Button_restore = this.restoreBtn;
  readonly Button_sell = this.resolveBtn;
  readonly Button_reset = button('重 铸', TOOL);

  constructor() {
    super();
    this.addActions(this.Button_reset);
    const { Buttton_info, Button_equipup, Button_restore, Button_sell, Button_reset } = this;
    const known = { Buttton_info, Button_equipup, Button_restore, Button_sell, Button_reset };
    for (const [name, button] of Object.entries(known)) button.name = name;
  }

  /** Puts the piece under the awning of the player's stall, and adds the button that offers it there. */
  goesOnSale(sell: Button): void {
    this.endWith(sell);
    this.details.at({ top: AWNING.room });
    this.addChild(new Image('image/things/awning.png').at({ left: -6, top: AWNING.top, mouseEnabled: false }));
  }
  /** Shows the two buttons for a sale: a wide red one to sell, and a small one to restore the piece. */
  offersSale(sell: Button): void {
    this.offers(this.Button_restore, sell);
    this.Button_restore.width = 190;
    sell.width = 386;
  }
}

/** Size of the strip that shows what grows from a seedling: it ends above the button. Behind it, the whole picture. */
const GROWN = { width: STAGE_WIDTH, height: 98 };
const FIELD = { width: 855, height: 134, top: -26 };

export class GoodsPane extends Pane {
  readonly Text_attr_bg_prop = fact('paper');
  readonly Text_attr_prop = fact('goldLight');
  readonly Buttton_info_2 = detailButton();
  readonly Image_Actor = new BagStage(
    'goods',
    factsBelowName(this.Text_attr_bg_prop, this.Text_attr_prop),
    this.Buttton_info_2,
  );
  readonly Text_name_1_prop = this.Image_Actor.words.at({ name: 'Text_name_1_prop' });
  readonly about = new Paragraph('Text_character_2', 'Label_prop', 150);
  readonly source = new Paragraph('Text_Getway_Title', 'Text_getway', 110);
  private readonly field = new Image().at(FIELD);
  private readonly grown = area(GROWN, this.field);
  readonly Button_UseItem = primaryButton('使 用', { width: 264, height: TOOL.height });

  constructor() {
    super();
    this.grown.clip = true;
    this.fill([this.Image_Actor, this.about, this.source, this.grown], [this.Button_UseItem]);
  }

  /** Shows the field on which a seedling has grown up; "" for all other things. */
  showField(icon: string): void {
    this.grown.visible = icon !== '';
    this.field.skin = icon && `image/scenes/${icon}.jpg`;
  }
}
