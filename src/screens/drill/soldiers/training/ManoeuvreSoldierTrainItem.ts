/** List entry for a slot of the training ground: the recruits who exercise there, and the controls below them. */
import { NetMessageConst } from '../../../../app/bus/NetMessageConst';
import { ViewConst } from '../../../../app/bus/ViewConst';
import { ViewController } from '../../../../app/screens/ViewController';
import { shownOn, slip } from '../../../../engine/index';
import { FEET, SHEET, SLOT } from '../../../../plans/drill/yard';
import { services } from '../../../../services';
import { ManoeuvreDataManage } from '../../data/ManoeuvreDataManage';
import { SoliderCfg } from '../../data/tables/SoliderCfg';
import { SoldierRanks } from '../../frame/SoldierRanks';
import { Trooper } from '../../frame/Trooper';
import type { Quickened } from '../../quicken/ManoeuvreQuickenView';
import type { QuickenChoice } from '../../quicken/QuickenUI';
import { BusySlot } from './BusySlot';
import { FreeSlot } from './FreeSlot';
import { Slot } from './Slot';
import { SlotHead } from './SlotHead';

const [FREE, BUSY] = [0, 1];
const EDGE = 16;
/** Size of the men, and the number of recruits for whom one man stands there. */
const RECRUITS = { size: 0.72, each: 8 };
/** On free slots somebody practises with the tools: his kind and what he does, for each of the tools. */
const PRACTISE = [
  ['ARC_1', 'attack'],
  ['INF_1', 'stand'],
  ['INF_1', 'cheer'],
] as const;
const PLACE = { soldier: 118, tools: 206 };
/** Row of the items that shorten training. */
const FOR_TRAINING = 2;

const records = () => ManoeuvreDataManage.getInstance().getTrainingSoldierData();

export class ManoeuvreSoldierTrainItem extends Slot {
  readonly soldierHead = new SlotHead();
  private readonly squad = new SoldierRanks(RECRUITS.size);
  private readonly pupil = new Trooper().place(PLACE.soldier, FEET);
  private readonly free = new FreeSlot(this.soldierHead);
  private readonly busy = new BusySlot();
  readonly state = this.controller(
    'state',
    2,
    shownOn(FREE, this.free, this.tools, this.pupil),
    shownOn(BUSY, this.busy, this.squad),
  );
  private _index = Number.NaN;

  constructor() {
    super();
    const words = { left: SHEET.left + EDGE, top: SHEET.top + EDGE + 4 };
    this.busy.quickenBtn.onClick(this, this.quicken);
    this.busy.successBtn.onClick(this, this.enlist);
    this.tools.at({ left: PLACE.tools });
    this.compose(
      this.pupil,
      this.squad.at({ x: SLOT.width / 2, y: FEET }),
      slip({ width: SHEET.width, height: SHEET.height }).at({ left: SHEET.left, top: SHEET.top, solid: false }),
      this.soldierHead.at(words),
      this.free.at(words),
      this.busy.at(words),
    );
  }

  /** `isNext` marks the first free slot, where light shows the player how to begin. */
  initItem(index: number, isNext = false): void {
    this._index = index;
    this.standAt(index);
    const [face, moment] = PRACTISE[index % PRACTISE.length]!;
    this.pupil.dress(face, 'shu').pose(moment);
    const recruits = this._trainItemData;
    this.state.selectedIndex = recruits ? BUSY : FREE;
    if (recruits) {
      this.soldierHead.show(recruits.soliderID, recruits.quality);
      this.squad.muster(recruits.soliderID, recruits.trainingNum, RECRUITS.each);
      this.busy.show(recruits);
    } else this.free.clear(isNext);
  }

  /** Called once a second. `isDone` says that the time was over a second ago already. */
  tick(isDone: boolean): void {
    const recruits = this._trainItemData;
    if (!recruits) return;
    this.busy.showTime(recruits, isDone);
    this.squad.exercise(isDone);
  }

  /** The recruits in this slot. Soldiers in training fill the first slots, in the order of their records. */
  private get _trainItemData() {
    return records()[this._index];
  }

  private enlist(): void {
    const { soliderID } = this._trainItemData!;
    services.HttpManager.requst(NetMessageConst.MESSAGE_SOLIDER_SOLIDERADD, { soliderID });
  }

  private quicken(): void {
    const { soliderID, remindTime } = this._trainItemData!;
    const quickened: Quickened<ManoeuvreSoldierTrainItem> = {
      quickenCfgId: FOR_TRAINING,
      quickenType: 'Train',
      quickenName: SoliderCfg.getInstance().getSoldierCfgById(soliderID)?.name ?? '',
      currentTime: remindTime,
      callback: this.quickenHandler,
      handler: this,
    };
    ViewController.getInstance().openView(ViewConst.Popup.MANOEUVREQUICKENVIEW, quickened);
  }

  quickenHandler(slot: ManoeuvreSoldierTrainItem, { itemId, itemCount }: QuickenChoice): void {
    const { soliderID } = slot._trainItemData!;
    services.HttpManager.requst(NetMessageConst.MESSAGE_SOLIDER_SOLIDERTRAININGSPEEDUP, {
      soliderID,
      itemID: itemId,
      count: itemCount,
    });
  }
}
