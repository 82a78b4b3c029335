/**
 * Heroes who train at the places of the training ground: a copy of the server's records, which also draws them there.
 */
import { toast } from '../../app/popups/toast';
import { ScreenManager } from '../../app/screens/ScreenManager';
import { ComponentScript } from '../../engine/display/ComponentScript';
import { number } from '../../engine/expr';
import { host } from '../../engine/host/host';
import type { TrainingSlot, TrainingState } from '../../net/routes/farms';
import { keepShares } from '../../party/player/keepShares';
import { services } from '../../services';
import { DataController } from '../../state/DataController';
import { Functions } from '../../state/Functions';
import { formulaIds } from '../../state/formulaIds';
import { GameDataManager } from '../../state/GameDataManager';
import { LEADER } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import type { TrainingRow } from '../../state/rows';
import { isSameId } from '../requests/storyTools';

/** Milliseconds before the server is asked again to end the training. */
const ASK_AGAIN = 60_000;
/** Index of the hero's figure in its character sheet. */
const SHEET_PLACE = 1;

interface Slot extends TrainingSlot {
  slotID: number | null;
  formula: string | number | undefined;
  passTime?: number;
  actorExp?: number;
}

type Done = (() => void) | null | undefined;

const heroOf = (id: number) => DataController.getActor(Number(id));
const screen = () => (ScreenManager.isExist('newTrainLayer') ? ScreenManager.getScreen('newTrainLayer') : null);

/** Stores a record. It replaces an earlier record of the same place. */
function keep(list: Slot[], slot: Slot): void {
  const index = list.findIndex(({ eventID }) => isSameId(eventID, slot.eventID));
  if (index < 0) list.push(slot);
  else list[index] = slot;
}

export class Game_TrainData extends ComponentScript {
  _allSlotsUnlock: Slot[] = [];
  _allSlotsOccupied: Slot[] = [];
  _time = 0;
  _state = false;
  _beginTime: number | null = null;
  _selectSlotId = 0;
  _maxTimeCount = 0;
  /** True while a request to end the training has not been answered. */
  private isEnding = false;
  /**
   * Earliest time of the next request to end the training. Without it, a refused request would be repeated in every
   * step.
   */
  private nextEnd = 0;

  clear(): void {
    Object.assign(this, { _allSlotsUnlock: [], _allSlotsOccupied: [], _time: 0, _state: false });
    Object.assign(this, { _beginTime: null, _selectSlotId: 0, _maxTimeCount: 0 });
  }

  // -------------------------------------------------------------- replies of the server

  setData(record: TrainingSlot): void {
    const slotID = this.getUnlockSlotId(record.eventID);
    const slot: Slot = { ...record, slotID, formula: slotID === null ? undefined : this.getSlotExpFormula(slotID) };
    keep(this._allSlotsUnlock, slot);
    if (!slot.actorID) return;
    slot.passTime = Functions.getSystemTime() - slot.beginTime;
    slot.actorExp = heroOf(slot.actorID)?.currentExp();
    keep(this._allSlotsOccupied, slot);
  }

  setState({ time, state }: TrainingState['exerciseState']): void {
    this._time = time;
    this._state = state;
    this._beginTime = Functions.getSystemTime();
    this._maxTimeCount = number(Functions.getFormula(formulaIds.trainingTime), {
      vipLV: GameDataManager.$playerInfo.vip_lv,
    });
  }

  exerciseState(callback?: Done): void {
    services.HttpManager.getunlockpositiondata((reply) => {
      if (reply.state !== 0) return toast(reply.data);
      for (const record of reply.data.positionData) this.setData(record);
      this.setState(reply.data.exerciseState);
      // After a log-in this reply may come when the player is already on the training ground.
      if (this._state) this.setMapEventImage();
      callback?.();
    });
  }

  startExcercise(callback?: Done): void {
    const slots = this._allSlotsOccupied.map(({ mapID, eventID, actorID }) => ({ mapID, eventID, actorID }));
    services.HttpManager.startexercisenew(slots, (reply) => {
      if (reply.state !== 0) return toast(reply.data);
      this._allSlotsOccupied = [];
      for (const record of reply.data.exerciseData) {
        this.setData(record);
        if (record.actorID) heroOf(record.actorID)?.removeFromFormation();
      }
      this.lineUpChanged();
      this.setState(reply.data.exerciseState);
      this.setMapEventImage();
      callback?.();
    });
  }

  endExcercise(callback?: Done): void {
    this.isEnding = true;
    services.HttpManager.stopexercisenew((reply) => {
      this.isEnding = false;
      this.nextEnd = host.now() + ASK_AGAIN;
      if (reply.state !== 0) return toast(reply.data);
      ObjectManager.$gameActors.refreshActors(reply.data.actorsData);
      this.setState(reply.data.exerciseState);
      this._allSlotsOccupied = [];
      this.setMapEventImage();
      callback?.();
    });
  }

  private lineUpChanged(): void {
    const party = ObjectManager.$gameParty;
    keepShares(() => {
      party.setBattleMembers();
      party.updatePartyFormationBuff();
    });
    ObjectManager.$gamePlayer.refresh();
  }

  // -------------------------------------------------------------- one step

  update(): void {
    const standing = !ObjectManager.$gameMap.isEventRunning() && ObjectManager.$gamePlayer.isStopping();
    if (!this._state || this._beginTime === null || !standing) return;
    const isOver = this.getTime() > this._maxTimeCount || this.isMidnight() || this.isOfYesterday();
    if (isOver && !this.isEnding && host.now() >= this.nextEnd) (screen() ?? this).endExcercise();
    const now = Functions.getSystemTime();
    for (const slot of this._allSlotsOccupied) if (slot.beginTime) slot.passTime = now - slot.beginTime;
  }

  isMidnight(): boolean {
    const time = new Date(Functions.getSystemTime());
    return time.getHours() === 0 && time.getMinutes() === 0;
  }
  /**
   * True if the training began on an earlier day. `isMidnight` alone isn't enough: a page in the background takes no
   * steps and may miss that minute.
   */
  private isOfYesterday(): boolean {
    const [begun, now] = [this._beginTime ?? 0, Functions.getSystemTime()].map((time) => new Date(time).toDateString());
    return begun !== now;
  }
  getTime(): number {
    return this._time + Functions.getSystemTime() - (this._beginTime ?? 0);
  }
  getState(): boolean {
    return this._state;
  }
  getIsExercise(): boolean {
    return this._state;
  }

  // -------------------------------------------------------------- choosing heroes

  setSelectSlotId(slotId: number): void {
    this._selectSlotId = slotId;
  }
  getSelectSlotId(): number {
    return this._selectSlotId;
  }

  setSelectActorId(actorId: number): void {
    const slotId = this._selectSlotId;
    this._selectSlotId = 0;
    if (actorId === LEADER) toast('明月不能修炼');
    else if (!Functions.getHeroCanBeyondLeader() && this.getCanAddExpInSlot(actorId, slotId) < 1) {
      toast('武将经验无法超过主角经验');
    } else this.slotIn(actorId, slotId);
  }

  /** Experience that a hero gains at this place in `second` seconds. It never lifts him above the leader's level. */
  getCanAddExpInSlot(actorID: number, slotID: number, second = 1): number {
    const scope = { unLockCount: this.getUnlockCount(), second, actorID, slotID };
    const gain = Math.floor(number(this.getSlotExpFormula(slotID), scope));
    if (Functions.getHeroCanBeyondLeader()) return gain;
    const hero = heroOf(actorID);
    const leaderLevel = ObjectManager.$gameMap.getLeaderLevel();
    if (!hero || hero.level >= hero.maxLevel()) return 0;
    if (leaderLevel < ObjectManager.$gameActors.getActorLevel(actorID)) return 0;
    const needed = hero.actorExpForLevel(leaderLevel + 1) - hero.currentExp();
    return needed > gain ? gain : needed - 1;
  }

  slotIn(actorID: number, slotId: number): void {
    const oldSlots = this._allSlotsOccupied;
    const target =
      this.getSlotOccupiedInfo(slotId) ?? this._allSlotsUnlock.find((slot) => isSameId(slot.slotID, slotId));
    if (!target) return screen()?.setRightSlotStatus();
    const former = target.actorID;
    const changed = oldSlots.filter((slot) => !isSameId(slot.actorID, actorID) || isSameId(slot.slotID, slotId));
    this._allSlotsOccupied = changed;
    target.actorID = actorID;
    keep(changed, target);
    screen()?.setRightSlotStatus();
    if (!this._state) return;
    services.HttpManager.actorexercise(ObjectManager.$gameMap.mapId(), target.eventID, actorID, (reply) => {
      if (reply.state !== 0) {
        toast(reply.data);
        // Restore the old places, unless the training has ended or restarted meanwhile.
        if (this._allSlotsOccupied !== changed) return;
        this._allSlotsOccupied = oldSlots;
        target.actorID = former;
        screen()?.setRightSlotStatus();
        return;
      }
      this.setData(reply.data.execiseData);
      ObjectManager.$gameActors.refreshActors(reply.data.actorsData);
      this.setMapEventImage();
      screen()?.setCurrentSlotInfoId(slotId);
      heroOf(actorID)?.removeFromFormation();
      this.lineUpChanged();
    });
  }

  // -------------------------------------------------------------- places for heroes

  /** Draws the heroes at their places. On other maps nothing happens, because their events have the same ids. */
  setMapEventImage(): void {
    const map = ObjectManager.$gameMap;
    const isHere = ({ mapID }: Slot) => isSameId(mapID, map.mapId());
    if (!this._allSlotsUnlock.some(isHere)) return;
    for (const row of GameDataManager.$training ?? []) if (row) map.event(row.ev)?.setImage('', 0);
    for (const { eventID, actorID } of this._allSlotsOccupied.filter(isHere)) {
      map.event(eventID)?.setImage(heroOf(actorID)?.characterName() ?? '', SHEET_PLACE);
    }
  }

  getUnlockCount(): number {
    return this._allSlotsUnlock.length;
  }
  getAllUnlockId(): (number | null)[] {
    return this._allSlotsUnlock.map(({ slotID }) => slotID);
  }
  getAllOccupiedId(): (number | null)[] {
    return this._allSlotsOccupied.map(({ slotID }) => slotID);
  }
  getAllOccupiedInfo(): readonly Slot[] {
    return this._allSlotsOccupied;
  }
  getSlotOccupiedInfo(slotId: number): Slot | undefined {
    return this._allSlotsOccupied.find(({ slotID }) => isSameId(slotID, slotId));
  }
  /** Ids of the heroes who are training and therefore can't fight. */
  getAllOccupiedActorId(): number[] {
    return this._state ? this._allSlotsOccupied.map(({ actorID }) => actorID) : [];
  }
  clearOccupied(): void {
    this._allSlotsOccupied = [];
  }
  stopExercise(): void {
    this.clearOccupied();
  }

  private rowOf(field: 'id' | 'ev', value: number): TrainingRow | null {
    return GameDataManager.$training?.find((row) => row && isSameId(row[field], value)) ?? null;
  }
  getSlotInConfig(slotId: number): TrainingRow | null {
    return this.rowOf('id', slotId);
  }
  getUnlockSlotId(eventId: number): number | null {
    return this.rowOf('ev', eventId)?.id ?? null;
  }
  getUnlockLimitLevel(eventId: number): number | null {
    return this.rowOf('ev', eventId)?.lvl ?? null;
  }
  getSlotEventId(slotId: number): number | undefined {
    return this.rowOf('id', slotId)?.ev;
  }
  getSlotConsume(slotId: number): TrainingRow['consume'] | undefined {
    return this.rowOf('id', slotId)?.consume;
  }
  getSlotExpFormula(slotId: number): TrainingRow['formula'] | undefined {
    return this.rowOf('id', slotId)?.formula;
  }
}

declare module '../../services' {
  interface Services {
    Game_TrainData: typeof Game_TrainData;
  }
}
services.Game_TrainData = Game_TrainData;
