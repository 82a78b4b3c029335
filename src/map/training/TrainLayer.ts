/** Sends heroes to the places of the training ground, opens new places, and starts and ends the training. */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { toast } from '../../app/popups/toast';
import { loadActor, loadFace } from '../../app/resources/addresses';
import { BaseLayer } from '../../app/screens/BaseLayer';
import { showScreen } from '../../app/screens/openScreens';
import { registerScreen } from '../../app/screens/ScreenManager';
import { DateUtil } from '../../app/util/DateUtil';
import { timer } from '../../engine/time/frames';
import { SECOND } from '../../engine/time/units';
import { setMoney } from '../../net/bookPurse';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { LEADER } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import type { TrainingRow } from '../../state/rows';
import { UI_TraningUI } from './UI_TraningUI';

const heroOf = (id?: number) => (id ? ObjectManager.$gameActors.actor(Number(id)) : null);
const rows = () => (GameDataManager.$training ?? []).filter((row) => row !== null);

const clock = (ms: number) => DateUtil.getFormatBySecond(Math.floor(ms / SECOND));

export class TrainLayer extends BaseLayer {
  private readonly node = this.addChild(new UI_TraningUI());
  /** Selected place. Its details are shown on the right side of the page. */
  private slotId = 0;

  constructor() {
    super();
    const { node } = this;
    node.Button_close.onClick(this, this.hideScreen);
    node.Button_start.onClick(this, () =>
      GameDataManager.$gameTrainData?.startExcercise(() => this.setRightSlotStatus()),
    );
    node.Button_stop.onClick(this, this.endExcercise);
    node.List_slots.clickHandler = (index) => this.choose(rows()[index]!);
    node.List_slots.renderHandler = (cell, index) => {
      const row = rows()[index]!;
      const hero = heroOf(GameDataManager.$gameTrainData?.getSlotOccupiedInfo(row.id)?.actorID);
      if (hero) cell.showHero(loadActor(hero.battlerImgName()), hero.name);
      else if (this.isOpen(row)) cell.showEmpty('空', '可修炼');
      else cell.showEmpty(`${row.consume}元宝`, `${row.lvl}级开放`);
      cell.selected = row.id === this.slotId;
    };
    node.List_heroes.clickHandler = (index) => this.send(node.List_heroes.array[index] as number);
    node.List_heroes.renderHandler = (cell, index) => {
      const hero = heroOf(node.List_heroes.array[index] as number);
      if (hero) cell.showHero(loadFace(hero.faceName()), hero.getQuality(), `${hero.name} ${hero.level}级`);
    };
  }

  displayScreen(): void {
    if (!GameDataManager.$gameTrainData) return;
    showScreen(this, () => this.hideScreen());
    timer.loop(SECOND, this, this.showTimes);
    this.setRightSlotStatus();
  }

  hideScreen(): void {
    timer.clear(this, this.showTimes);
    this.removeSelf();
  }

  /** Ends the training. Also called when the time allowed per day is over. */
  endExcercise(): void {
    GameDataManager.$gameTrainData?.endExcercise(() => this.setRightSlotStatus());
  }

  setCurrentSlotInfoId(slotId: number): void {
    this.slotId = slotId;
    this.setRightSlotStatus();
  }

  /** Updates the whole page. */
  setRightSlotStatus(): void {
    const training = GameDataManager.$gameTrainData;
    if (!training) return;
    const { node } = this;
    const open = rows().filter((row) => this.isOpen(row));
    if (!open.some(({ id }) => id === this.slotId)) this.slotId = open[0]?.id ?? 0;
    const heroes = ObjectManager.$gameParty.spareMembers().map((hero) => hero.actorId());
    const placed = training.getAllOccupiedInfo().map(({ actorID }) => Number(actorID));
    node.List_slots.array = rows();
    node.List_heroes.array = heroes.filter((id) => id !== LEADER && !placed.includes(id));
    node.Text_choose.text = this.slotId ? '选择武将前往修炼' : '请先开启修炼位';
    node.Button_start.disabled = training.getState();
    node.Button_stop.disabled = !training.getState();
    this.showTimes();
  }

  private isOpen({ id }: TrainingRow): boolean {
    return !!GameDataManager.$gameTrainData?.getAllUnlockId().includes(id);
  }

  private showTimes(): void {
    const training = GameDataManager.$gameTrainData;
    if (!training) return;
    const { node } = this;
    const [used, allowed] = [training.getState() ? training.getTime() : training._time, training._maxTimeCount];
    node.Text_time.text = `${clock(Math.min(used, allowed))} / ${clock(allowed)}`;
    node.ProgressBar_time.value = allowed ? Math.min(used / allowed, 1) : 0;
    const slot = training.getSlotOccupiedInfo(this.slotId);
    const hero = heroOf(slot?.actorID);
    const ms = training.getState() && slot?.beginTime ? Functions.getSystemTime() - slot.beginTime : 0;
    const gain = slot ? training.getCanAddExpInSlot(slot.actorID, this.slotId, Math.floor(ms / SECOND)) : 0;
    node.Text_name.text = hero ? `${hero.name}  ${hero.level}级` : '此处无人修炼';
    node.Text_trainTime.text = clock(ms);
    node.Text_exp.text = hero ? String(hero.currentExp()) : '-';
    node.Text_trainExp.text = hero ? `+${Math.max(gain, 0)}` : '-';
  }

  // -------------------------------------------------------------- the player's choices

  private choose(row: TrainingRow): void {
    if (this.isOpen(row)) return this.setCurrentSlotInfoId(row.id);
    if (ObjectManager.$gameMap.getLeaderLevel() < row.lvl) return toast(`明月达到${row.lvl}级后方可开启`);
    const question = `是否花费${row.consume}元宝开启新的修炼位？`;
    TipsLayer.getInstance().showConfirmDialog(question, () => this.open(row));
  }

  /** Opens a new place and reloads the list of places, which then includes it. */
  private open({ id, ev }: TrainingRow): void {
    services.HttpManager.unlockposition(ObjectManager.$gameMap.mapId(), ev, (reply) => {
      if (reply.state !== 0) return toast(reply.data);
      setMoney(reply.data);
      GameDataManager.$gameTrainData?.exerciseState(() => this.setCurrentSlotInfoId(id));
    });
  }

  private send(actorId: number): void {
    if (!this.slotId) return toast('请先开启修炼位');
    GameDataManager.$gameTrainData?.setSelectSlotId(this.slotId);
    GameDataManager.$gameTrainData?.setSelectActorId(actorId);
  }
}

registerScreen('newTrainLayer', TrainLayer);
