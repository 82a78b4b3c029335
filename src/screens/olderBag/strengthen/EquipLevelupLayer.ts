/** Shows what strengthening a piece brings and costs, and asks before it is done once, five or ten times. */
import { toast } from '../../../app/popups/toast';
import { BaseLayer } from '../../../app/screens/BaseLayer';
import { UtilsFunction } from '../../../app/util/UtilsFunction';
import { sound } from '../../../engine/sound';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import type { EquipStats } from '../../../state/rows';
import { ConfirmPanel } from '../../../things/ConfirmPanel';
import { looksOf } from '../../../things/thing';
import { BagDataManage } from '../../bag/BagDataManage';
import type { EquipsItemData } from '../../bag/queries/types';
import { mostStrengthenings } from '../../refine/pages/StrengthenPage';
import { strengthenGains } from '../../refine/strengthenGains';
import { gradeText } from '../../things/gradeText';
import { UI_Equip_LevelUpUI } from './UI_Equip_LevelUpUI';

const TEXTS = 67;
const text = (index: number, usual: string) => Functions.getMultilingualString(TEXTS, index, usual);

/** Codes of the buttons, with their questions. */
const WAYS = [
  ['Button_guide_upgrade', 1, '是否强化该物品', 1],
  ['Button_guide_upgrade_full', 2, '是否强化10次', 10],
  ['Button_guide_upgrade_five', 3, '是否强化5次', 5],
] as const;

export class EquipLevelupLayer extends BaseLayer {
  private readonly ui = this.addChild(new UI_Equip_LevelUpUI());
  private readonly question = new ConfirmPanel();

  constructor(
    private readonly piece: EquipStats,
    private readonly confirmed: (code: number) => void,
    close: () => void,
  ) {
    super();
    this.ui.Button_guide_levelup_close.onClick(null, close);
    for (const [name, ...way] of WAYS) this.ui[name].onClick(this, this.showTips, ...way);
    this.draw();
  }
  override onDestroy(): void {
    this.question.destroy();
  }

  private get times(): number {
    return (this.piece.lv ?? 1) - 1;
  }

  /** Again after each strengthening, which changes the piece itself. */
  draw(): void {
    const { ui, piece, times } = this;
    const { id, itemtype = 'weapon', quality, basiclevel, name, newequip } = piece;
    const most = mostStrengthenings(piece);
    const { values, gains } = strengthenGains(piece);
    ui.image_award_bg_1.show({ itemID: id, type: itemtype, quality });
    ui.Text_level.text = times ? `+${times}` : '';
    ui.Text_name.text = name;
    ui.Text_type.text = UtilsFunction.getEquipType(piece);
    ui.Text_euipgrade.text = newequip ? gradeText(TEXTS, basiclevel, quality) : '';
    ui.Text_times.text = `${times}/${most}`;
    ui.values.forEach((line, place) => {
      const value = values[place];
      line.parent!.visible = !!value;
      line.show(value?.text ?? '', value?.gain ? `+${value.gain}` : '');
      const gain = gains[place];
      ui.totals[place]!.show(gain?.name ?? '', gain ? `+${gain.total}` : '');
      ui.steps[place]!.show(gain?.name ?? '', gain ? `+${gain.step}` : '');
    });
    const isFull = times >= most;
    const costs = isFull ? [] : Functions.equipLevelUpResources(piece, piece.lv ?? 1);
    ui.costs.forEach((line, place) => {
      const cost = costs[place];
      line.visible = !!cost;
      if (cost) line.show(cost, true);
    });
    ui.Text_name_4.visible = costs.length > 0;
    ui.Button_guide_upgrade.label = isFull ? '已满级' : text(19, '强化');
    this.question.removeSelf();
  }

  private showTips(code: number, question: string, wanted: number): void {
    const left = mostStrengthenings(this.piece) - this.times;
    if (left <= 0) return toast(text(22, '强化次数达到上限'));
    sound.playSound(GameDataManager.$SND_FILE_CHOICE);
    const piece = this.piece as EquipsItemData;
    const costs = BagDataManage.getInstance().getUpLevelItems(piece, Math.min(wanted, left));
    const told = costs.map((cost) => `${looksOf(cost).name}${cost.count}`).join('、');
    this.question.ask(question, () => this.confirmed(code), told && `共需${told}`);
  }
}
