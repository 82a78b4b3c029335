/** Strengthens a piece level by level: shows the gains so far, the next ones, and the cost. */
import { ViewConst } from '../../../app/bus/ViewConst';
import { toast } from '../../../app/popups/toast';
import { ViewController } from '../../../app/screens/ViewController';
import { Functions } from '../../../state/Functions';
import { mostStrengthenings } from '../../../state/functions/strengthening';
import { BagDataManage } from '../../bag/BagDataManage';
import type { EquipsItemData } from '../../bag/queries/types';
import { showNeeds } from '../CostBox';
import type { BagRefinePopupUI } from '../layouts';
import { strengthenGains } from '../strengthenGains';
import { refineText } from '../text';
import type { RefinePage } from './RefinePage';

export class StrengthenPage implements RefinePage {
  constructor(
    private readonly ui: Pick<BagRefinePopupUI, 'board' | 'strengthen'>,
    private readonly piece: EquipsItemData,
  ) {
    const { strengthen: panel } = ui;
    panel.upTitle.text = refineText('UpTitle');
    panel.upyield.text = refineText('Upyield');
    panel.upCountTitle.text = refineText('UpCountTitle');
    panel.thisUp.text = refineText('ThisUp');
    panel.upMaterials.text = refineText('UpMaterials');
    const buttons = [
      [panel.upEquipBtn, 'Up', 1],
      [panel.up5EquipBtn, 'Up5Up', 5],
      [panel.up10EquipBtn, 'Up10Up', 10],
    ] as const;
    for (const [button, key, count] of buttons) {
      button.label = refineText(key);
      button.onClick(this, this.ask, count);
    }
    panel.fullLevelBtn.label = refineText('UpFull');
    panel.fullLevelBtn.onClick(null, () => toast(Functions.getMultilingualString(67, 22, '强化次数达到上限')));
  }

  draw(): void {
    const { ui, piece } = this;
    const { strengthen: panel } = ui;
    const [times, most] = [piece.lv - 1, mostStrengthenings(piece)];
    const { values, gains } = strengthenGains(piece);
    const isFull = times >= most;
    ui.board.showValues(values);
    panel.showGains(gains);
    panel.upProgress.max = most;
    panel.upProgress.value = times;
    panel.upProgress.title.text = `${times}/${most}`;
    this.drawCosts(isFull);
    for (const button of [panel.upEquipBtn, panel.up5EquipBtn, panel.up10EquipBtn]) button.visible = !isFull;
    panel.fullLevelBtn.visible = isFull;
  }

  private drawCosts(isFull: boolean): void {
    const bag = BagDataManage.getInstance();
    const costs = isFull ? [] : bag.getUpLevelItem(this.piece);
    const { upMaterials, order, full } = this.ui.strengthen;
    upMaterials.visible = order.visible = costs.length > 0;
    full.visible = isFull;
    showNeeds(this.ui.strengthen.costs, costs);
  }

  private ask(upCount: number): void {
    ViewController.getInstance().openView(ViewConst.Tips.UPEQUIPTIPSVIEW, { data: this.piece, upCount });
  }
}
