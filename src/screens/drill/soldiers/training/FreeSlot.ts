/** A free slot: the player chooses an arm, a kind and a number, reads the cost, and begins the training. */
import { NetMessageConst } from '../../../../app/bus/NetMessageConst';
import { toast } from '../../../../app/popups/toast';
import { DateUtil } from '../../../../app/util/DateUtil';
import { LanguageManager } from '../../../../app/util/LanguageManager';
import { StringUtil } from '../../../../app/util/StringUtil';
import { clamp } from '../../../../engine/base/num';
import { button, type ComboBox, Component, column, combo, input, readableSize } from '../../../../engine/index';
import { showPart } from '../../../../engine/widgets/pictures';
import { services } from '../../../../services';
import { Fact } from '../../../../things/Fact';
import { ownedOf } from '../../../../things/thing';
import { ManoeuvreDataManage } from '../../data/ManoeuvreDataManage';
import { SoliderCfg } from '../../data/tables/SoliderCfg';
import { NextStep } from '../../frame/NextStep';
import { type Price, pricesOf, priceText } from '../prices';
import type { SlotHead } from './SlotHead';

const WIDTH = 504;
/** Widths of the two lists. Names of arms are short, names of kinds longer. */
const ARM = 222;
const KIND = 270;
/** Place of the costs, beside the number. */
const COSTS = { left: 172, fit: WIDTH - 172 - 136 };
const PALE = 0.55;

const local = LanguageManager.getlocal;
const view = (key: string, value?: unknown) => local(`ManoeuvreSoldierView${key}`, [value]);
const drill = () => ManoeuvreDataManage.getInstance();
const quality = () => new Fact({ words: 'beside', size: 36 });
const cost = () => new Fact({ words: 'beside', size: 30, fit: COSTS.fit });

function choiceBox(name: string, width: number): ComboBox {
  const menu = combo([], width).at({ name });
  menu.titleNode.set({ fontSize: readableSize(26) });
  return menu;
}

function setChoices(box: ComboBox, names: readonly string[], values: readonly string[]): void {
  Object.assign(box, { items: names, values, selectedIndex: 0 });
}

export class FreeSlot extends Component {
  readonly forceTxt = quality();
  readonly organizingTxt = quality();
  readonly moraleTxt = quality();
  readonly disciplineTxt = quality();
  readonly selectSoldier = choiceBox('selectSoldier', ARM);
  readonly selectSpecificSoldier = choiceBox('selectSpecificSoldier', KIND);
  readonly count = input('', { width: 162, type: 'number' }).at({ name: 'input' });
  readonly trainingTimeCostTxt = cost();
  readonly trainingItemCostTxt = cost();
  readonly startTrainingBtn = button('开始训练', { width: WIDTH, height: 84 });

  /** Values of the chosen kind. They are pale while none is chosen. */
  private readonly values = [
    this.forceTxt,
    this.organizingTxt,
    this.moraleTxt,
    this.disciplineTxt,
    this.trainingTimeCostTxt,
    this.trainingItemCostTxt,
  ];

  private readonly next = new NextStep();
  private isLit = false;

  private _selectSoldierId = 0;
  private _selectSoldierNum = 0;
  private _maxSoldierCount = 0;
  private prices: readonly Price[] = [];

  /** `head` shows the chosen kind. */
  constructor(private readonly head: SlotHead) {
    super({ width: WIDTH, height: 420 });
    this.count.textNode.set({ align: 'center' });
    this.count.promptNode.set({ fontSize: readableSize(24), align: 'center' });
    this.compose(
      this.forceTxt.at({ left: 156, top: 44 }),
      this.organizingTxt.at({ left: 320, top: 44 }),
      this.moraleTxt.at({ left: 156, top: 90 }),
      this.disciplineTxt.at({ left: 320, top: 90 }),
      this.selectSoldier.at({ x: 0, y: 152 }),
      this.selectSpecificSoldier.at({ x: WIDTH - KIND, y: 152 }),
      this.count.at({ x: 0, y: 240 }),
      column({ gap: 2, align: 'start' }, this.trainingTimeCostTxt, this.trainingItemCostTxt).at({
        left: COSTS.left,
        top: 232,
      }),
      this.startTrainingBtn.at({ x: 0, y: 332 }),
      this.next,
    );
    this.selectSoldier.selectHandler = (index) => this.chooseArm(index);
    this.selectSpecificSoldier.selectHandler = () => this.chooseKind();
    this.count.inputHandler = (text) => this.write(text);
    this.startTrainingBtn.onClick(this, this.start);
  }

  /** Begins anew, with nothing chosen. With `isLit`, light shows the next step. */
  clear(isLit: boolean): void {
    this.isLit = isLit;
    const { soldierTypes, soldierTypeIds } = drill().getSoldierTypeData();
    setChoices(this.selectSoldier, soldierTypes, soldierTypeIds);
    this.count.prompt = local('ManoeuvreSoldierTrainItemInputDefault');
    this.chooseArm(0);
  }

  private chooseArm(index: number): void {
    const { soldierNames, soldierIds } = drill().getSoldierDataByTypeId(this.selectSoldier.value as string);
    const kinds = index ? soldierIds.length : 1;
    setChoices(this.selectSpecificSoldier, soldierNames.slice(0, kinds), soldierIds.slice(0, kinds));
    // The list only turns paler. Without colour it would look like another kind of field.
    Object.assign(this.selectSpecificSoldier, { disabled: !index, gray: false, alpha: index ? 1 : 0.5 });
    this.chooseKind();
  }

  private chooseKind(): void {
    const id = Number(this.selectSpecificSoldier.value);
    const record = drill().getSoldierTraningDataById(id);
    this._selectSoldierId = record ? id : 0;
    this._selectSoldierNum = 0;
    this._maxSoldierCount = record ? record.soliderMax - record.soliderNum - record.trainingNum : 0;
    this.count.text = '';
    if (record) this.head.show(id, record.quality);
    else this.head.showNobody(view('DefaultName'));
    const { force, morale, organizing, discipline } = drill().getSingleSoldierAttribute(id);
    this.forceTxt.text = view('Force', force);
    this.moraleTxt.text = view('Morale', morale);
    this.organizingTxt.text = view('Organizing', organizing);
    this.disciplineTxt.text = view('Discipline', discipline && StringUtil.formatNumberToPercent(discipline));
    for (const value of this.values) value.alpha = record ? 1 : PALE;
    this.showCost(DateUtil.getFormatBySecond(0));
    this.showNext();
  }

  /** Puts light on the next step: arm, kind or number. After the last one, the button that begins turns red. */
  private showNext(): void {
    const step = !this.selectSoldier.selectedIndex
      ? this.selectSoldier
      : !this._selectSoldierId
        ? this.selectSpecificSoldier
        : this.count;
    const isReady = this._selectSoldierNum > 0;
    this.next.point(isReady || !(this.isLit || this._selectSoldierId) ? null : step);
    showPart(this.startTrainingBtn, isReady ? 'primary' : 'button');
  }

  private write(text: string): void {
    if (!this._selectSoldierId) {
      this.count.text = '';
      return;
    }
    const count = clamp(Number(StringUtil.stringForamtByNumber(text)), 0, this._maxSoldierCount);
    this._selectSoldierNum = count;
    this.count.text = String(count);
    this.showNext();
    const kind = SoliderCfg.getInstance().getSoldierCfgById(this._selectSoldierId);
    if (!count || !kind) return this.showCost('0');
    this.prices = pricesOf(kind.itemcost, (base) => drill().getSoldierTrainCost(base, count));
    const time = drill().getSoldierTrainTime(kind.timecost, count);
    this.showCost(DateUtil.getFormatBySecond(time), priceText(this.prices));
  }

  private showCost(time: string, price = view('NoneCost')): void {
    this.trainingTimeCostTxt.text = view('TrainingTimeCost', time);
    this.trainingItemCostTxt.text = view('TrainingItemCost', price);
  }

  private start(): void {
    const { _selectSoldierId: soliderID, _selectSoldierNum: solidernumber } = this;
    // The player may have got more material since he wrote the number.
    const canPay = this.prices.every(({ itemID, count }) => ownedOf({ itemID, type: 'item' }) >= count);
    if (!soliderID || !solidernumber) toast(local('ManoeuvreSoldierInfoViewcTrainTips'));
    else if (!canPay) toast(local('ManoeuvreSoldierInfoViewcTrainTips2'));
    else services.HttpManager.requst(NetMessageConst.MESSAGE_SOLIDER_SOLIDERTRAINING, { soliderID, solidernumber });
  }
}
