/** The lists of the unit's skills and of the party's items. The player selects one and then its target on the field. */
import { toast } from '../../app/popups/toast';
import { loadEffectArea, loadHitArea, loadSkillIcon } from '../../app/resources/addresses';
import { theme } from '../../engine/theme/theme';
import { HttpHelper } from '../../net/transport/HttpHelper';
import { ObjectManager } from '../../state/ObjectManager';
import type { ItemRow, SkillRow } from '../../state/rows';
import type { ThingCell } from '../../things/ThingCell';
import { forecast } from '../combat/forecast';
import { GoodAttr } from '../data/GoodAttr';
import { SkillAttr } from '../data/SkillAttr';
import { SkillTarget } from '../data/skillCodes';
import { SRPGApp } from '../SRPGApp';
import type { NewBattleMenuLayer } from './NewBattleMenuLayer';
import { unitName } from './UnitValues';

export interface GoodsEntry {
  itemData: ItemRow;
  count: number;
}

/** Values of `occasion` for items that can be used in battle: at any time, or only there. */
const IN_BATTLE: readonly unknown[] = [0, 1];

const skillThing = ({ id, name, imgid }: SkillRow) => ({
  itemID: id,
  type: 'skill',
  name,
  image: loadSkillIcon(imgid),
  quality: 0,
});
const goodsThing = ({ itemData, count }: GoodsEntry) => ({ itemID: itemData.id, type: 'item', count });

/** Ends the unit's walk, so that it acts from its current tile. */
function stopWalking({ _battleControler: battle }: NewBattleMenuLayer): void {
  if (!battle!.isMoveEnd) battle!.setLastPoint();
  battle!.isMoveEnd = true;
}

export const Choices = {
  showskill(): void {
    const { SkillAndGoodLayer: choice } = this._battleMenuNode;
    this.closePopups();
    this.skillSelectId = this.skillListArr.length ? 0 : -1;
    choice.visible = choice.SkillLayer.visible = true;
    choice.GoodLayer.visible = false;
    choice.skillChooser.Text_name.text = this.actor ? unitName(this.actor) : '';
    choice.List_1.array = this.skillListArr;
    choice.Text_noSkill.visible = !this.skillListArr.length;
    this.updateSkillInfo();
  },
  onReadSkill(cell: ThingCell, index: number): void {
    const skill = this._battleMenuNode.SkillAndGoodLayer.List_1.array[index] as SkillRow;
    cell.show(skillThing(skill), { selected: index === this.skillSelectId });
  },
  onSelectSkill(index: number): void {
    this.skillSelectId = index;
    this._battleMenuNode.SkillAndGoodLayer.List_1.refresh();
    this.updateSkillInfo();
  },
  updateSkillInfo(): void {
    const skill = this.skillListArr[this.skillSelectId];
    const choice = this._battleMenuNode.SkillAndGoodLayer;
    if (!skill) return;
    choice.image_skill_item.show(skillThing(skill));
    choice.Text_name_skilldetail.text = skill.name;
    choice.Text_name_skillkind.text = `属性：${skill.eff_txt}`;
    choice.Text_value.text = `消耗：${skill.mpCost}`;
    choice.Text_skill_note.setRuns([[{ text: '[说明] ', color: theme.color.seal }, { text: skill.description }]]);
    this.showForecast(skill);
    choice.image_fanwei.skin = loadHitArea(skill.atkid);
    choice.image_effect.skin = loadEffectArea(skill.mpid);
  },
  /** Shows the selected skill in action, and its predicted result for the nearest target. */
  showForecast(row: SkillRow): void {
    const { stage, forecast: words } = this._battleMenuNode.SkillAndGoodLayer;
    const unit = this.actor;
    const skill = SkillAttr.from(row);
    const outcome = unit && forecast(unit, skill);
    if (unit)
      stage.show(unit, skill.skill_object === SkillTarget.OPPONENTS ? (outcome?.target ?? null) : null, row.effect);
    const amount = Math.abs(outcome?.health ?? 0);
    if (!outcome || !amount) words.text = '';
    else words.text = outcome.health < 0 ? `伤${unitName(outcome.target)}约${amount}` : `恢复约${amount}`;
  },
  ClickSkillButton(): void {
    const battle = this._battleControler;
    const row = this.skillListArr[this.skillSelectId];
    if (!battle || !row) return;
    const skill = SkillAttr.ConvertMapSkillsDataToZQObject(row);
    const caster = SRPGApp.history.cur_actor;
    if (!caster || skill.mp_consume > caster.GetCurMp()) return toast('MP不足！');
    const refusal = battle.refusal(true);
    if (refusal) return toast(refusal);
    this.hideskillAndGood();
    stopWalking(this);
    battle.SelectSkill(skill);
  },

  showGoods(): void {
    const { SkillAndGoodLayer: choice } = this._battleMenuNode;
    const party = ObjectManager.$gameParty;
    this.closePopups();
    this.goodListArr = party
      .items()
      .filter(({ occasion, ueid }) => IN_BATTLE.includes(occasion) && ueid > 0)
      .map((itemData) => ({ itemData, count: party.numItems(itemData) }));
    this.goodSelectId = this.goodListArr.length ? 0 : -1;
    choice.visible = choice.GoodLayer.visible = true;
    choice.SkillLayer.visible = false;
    choice.goodChooser.Text_name.text = this.actor ? unitName(this.actor) : '';
    choice.List_2.array = this.goodListArr;
    choice.detail_bg1.visible = this.goodListArr.length > 0;
    choice.Text_noGood.visible = !this.goodListArr.length;
    this.updateGood();
  },
  onReadGood(cell: ThingCell, index: number): void {
    const entry = this._battleMenuNode.SkillAndGoodLayer.List_2.array[index] as GoodsEntry;
    cell.show(goodsThing(entry), { selected: index === this.goodSelectId });
  },
  onSelectGood(index: number): void {
    this.goodSelectId = index;
    this._battleMenuNode.SkillAndGoodLayer.List_2.refresh();
    this.updateGood();
  },
  updateGood(): void {
    const entry = this.goodListArr[this.goodSelectId];
    const choice = this._battleMenuNode.SkillAndGoodLayer;
    if (!entry) return;
    choice.image_bg_equip1.show(goodsThing(entry));
    choice.Text_name_1.text = entry.itemData.name;
    choice.Text_attr.text = String(entry.count);
    choice.Text_type_info.text = entry.itemData.info ?? '';
  },
  ClickGoodButton(): void {
    const battle = this._battleControler;
    const entry = this.goodListArr[this.goodSelectId];
    if (!battle || !entry) return;
    // While the reply to the last item is missing, the server would not take this one from the bag.
    const refusal = battle.refusal() || (HttpHelper.isServerAway() && '网络异常，请稍后再用');
    if (refusal) return toast(refusal);
    this.hideskillAndGood();
    stopWalking(this);
    battle.SelectGood(GoodAttr.ConvertMapGoodsDataToZQObject(entry.itemData));
  },

  hideskillAndGood(): void {
    this._battleMenuNode.SkillAndGoodLayer.stage.rest();
    this._battleMenuNode.SkillAndGoodLayer.visible = false;
  },
} satisfies ThisType<NewBattleMenuLayer>;
