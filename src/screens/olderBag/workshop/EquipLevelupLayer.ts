/** The older bag's window for strengthening. It shows that page of the workshop alone. */
import { BaseLayer } from '../../../app/screens/BaseLayer';
import { REG } from '../../../engine/base/registry';
import { closeButton, dimmed, Layout } from '../../../engine/index';
import type { EquipsItemData } from '../../bag/queries/types';
import { workshop } from '../../refine/layouts';
import { PieceBoard } from '../../refine/PieceBoard';
import { StrengthenPage } from '../../refine/pages/StrengthenPage';
import { StrengthenPanel } from '../../refine/panels/StrengthenPanel';

export class UI_Equip_LevelUpUI extends Layout {
  readonly board = new PieceBoard();
  readonly strengthen = new StrengthenPanel();
  readonly Button_guide_levelup_close = closeButton();

  constructor() {
    super();
    this.strengthen.upEquipBtn.name = 'Button_guide_upgrade';
    this.strengthen.up5EquipBtn.name = 'Button_guide_upgrade_five';
    this.strengthen.up10EquipBtn.name = 'Button_guide_upgrade_full';
    this.compose(dimmed(0.7), workshop('强化', this.board, [this.strengthen], this.Button_guide_levelup_close));
  }
}

REG('ui.UI_Equip_LevelUpUI', UI_Equip_LevelUpUI);

export class EquipLevelupLayer extends BaseLayer {
  private readonly ui = this.addChild(new UI_Equip_LevelUpUI());
  private readonly page: StrengthenPage;

  constructor(
    private readonly piece: EquipsItemData,
    close: () => void,
  ) {
    super();
    this.page = new StrengthenPage(this.ui, piece);
    const { upyield, upCountTitle, thisUp, order, up5EquipBtn, up10EquipBtn } = this.ui.strengthen;
    upyield.text = '强化收益：';
    upCountTitle.text = '强化次数：';
    thisUp.text = '本次强化：';
    order.text = '本次消耗';
    up5EquipBtn.label = '强化五次';
    up10EquipBtn.label = '强化十次';
    this.ui.Button_guide_levelup_close.onClick(null, close);
    this.draw();
  }

  /** Draws the piece, at first and after each strengthening, which changes the piece itself. */
  draw(): void {
    this.ui.board.show(this.piece);
    this.page.draw();
  }
}
