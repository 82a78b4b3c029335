/** The course of a battle, as far as its fighters ask for it, and the steps of actions that bring none of their own. */
import type { Game_Action } from '../party/actions/Game_Action';
import type { BattleFigure } from '../party/battle';
import type { Game_Battler } from '../party/battlers/Game_Battler';
import { ObjectManager } from '../state/ObjectManager';
import type { Seq } from '../state/rows';

export type Phase =
  | 'init'
  | 'start'
  | 'turn'
  | 'input'
  | 'waitingSelect'
  | 'processTurn'
  | 'phaseChange'
  | 'actionList'
  | 'actionTargetList'
  | 'turnEnd'
  | 'aborting'
  | 'battleEnd';

/** Factors of waits and of skeletal animations. */
const SPEEDS: Readonly<Record<number, readonly [wait: number, skeleton: number]>> = {
  1: [1.5, 1],
  2: [3, 1.3],
  3: [50, 1.6],
};

const PERFORMANCE: readonly Seq[] = [['PERFORM ACTION'], ['WAIT', [10]], ['ACTION ANIMATION'], ['WAIT FOR ANIMATION']];

const HEROES = 100_000;
const ENEMIES = 200_000;
const keyOf = (battler: Game_Battler) =>
  battler.isActor() ? HEROES + battler.actorId() : ENEMIES + ObjectManager.$gameTroop.placeOf(battler);

export class BattleState {
  static readonly DefaultActionSetup: readonly Seq[] = [
    ['CLEAR BATTLE LOG'],
    ['DISPLAY ACTION'],
    ['IMMORTAL', ['TARGETS', 'TRUE']],
    ['PERFORM START'],
    ['WAIT FOR MOVEMENT'],
    ['CAST ANIMATION'],
    ['WAIT FOR ANIMATION'],
  ];
  static readonly DefaultActionWhole = PERFORMANCE;
  static readonly DefaultActionTarget = PERFORMANCE;
  static readonly DefaultActionFollow: readonly Seq[] = [];
  static readonly DefaultActionFinish: readonly Seq[] = [
    ['IMMORTAL', ['TARGETS', 'FALSE']],
    ['WAIT FOR NEW LINE'],
    ['CLEAR BATTLE LOG'],
    ['PERFORM FINISH'],
    ['WAIT FOR MOVEMENT'],
    ['WAIT FOR EFFECT'],
    ['ACTION COMMON EVENT'],
  ];

  static _phase: Phase | null = null;
  static _canEscape = false;
  static _subject: Game_Battler | null = null;
  static _action: Game_Action | null = null;
  static _processTurn = false;
  static _battleTurnCount = 0;
  static _deathMemNum = 0;
  static _manzuAttrOpen = true;
  static _speedType = 1;
  static _speedSpine = 1;
  private static readonly _registeredSprites = new Map<number, BattleFigure>();

  static isInputting(): boolean {
    return BattleState._phase === 'input';
  }
  static isInTurn(): boolean {
    return BattleState._phase === 'turn';
  }
  static isTurnEnd(): boolean {
    return BattleState._phase === 'turnEnd';
  }
  static canEscape(): boolean {
    return BattleState._canEscape;
  }
  /** What the hero whose turn it is has been told to do. */
  static inputtingAction(): Game_Action | null {
    const { _subject: subject } = BattleState;
    return subject?.isActor() && subject.isAlive() ? (subject.currentAction() ?? null) : null;
  }

  static getBattleTurnCount(): number {
    return BattleState._battleTurnCount;
  }
  static setBattleTurnCount(count: number): void {
    BattleState._battleTurnCount = count;
  }
  static addBattleTurnCount(): void {
    BattleState._battleTurnCount += 1;
  }
  static getDeathNum(): number {
    return BattleState._deathMemNum;
  }
  static setDeathNum(count: number): void {
    BattleState._deathMemNum = count;
  }
  /** The party may still be in the making. */
  static deathNumRefresh(): void {
    BattleState._deathMemNum = ObjectManager.$gameParty?.deadMembers().length ?? 0;
  }

  static getManzuAttr(): boolean {
    return BattleState._manzuAttrOpen;
  }
  static setManzuAttr(flag: boolean): void {
    BattleState._manzuAttrOpen = flag;
  }

  static setSpeedType(speed = 1): void {
    const [wait, skeleton] = SPEEDS[speed] ?? SPEEDS[1]!;
    BattleState._speedType = wait;
    BattleState._speedSpine = skeleton;
  }
  static getSpeedType(): number {
    return BattleState._speedType;
  }
  static getSpineSpeed(): number {
    return BattleState._speedSpine;
  }

  static registerSprite(battler: Game_Battler, sprite: BattleFigure): void {
    BattleState._registeredSprites.set(keyOf(battler), sprite);
  }
  static getSprite(battler: Game_Battler): BattleFigure | undefined {
    return BattleState._registeredSprites.get(keyOf(battler));
  }
}
