/** Passes the player's commands to the battle: attack, items, skills, escape, automatic attack and speed. */
import { toast } from '../../app/popups/toast';
import { showScreen } from '../../app/screens/openScreens';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { perLogin } from '../../state/login';
import { ObjectManager } from '../../state/ObjectManager';
import type { ItemRow, SkillRow } from '../../state/rows';
import { BattleState } from '../BattleState';
import {
  allBattleMembers,
  clearAllMemberState,
  currentActor,
  inputtingAction,
  startWaitingSelect,
} from '../flow/turns';
import { BattleItemsLayer } from './BattleItemsLayer';
import { BattleMenuLayer, storedSpeed } from './BattleMenuLayer';
import { BattleSkillsLayer } from './BattleSkillsLayer';
import type { PickerLayer } from './PickerLayer';

type Command = (() => void) | null;

const PAGE = '战斗界面';
/** Level of the leader, or VIP level, that unlocks each speed. One of them is enough. */
const UNLOCKS = { 2: { level: 20, vip: 2 }, 3: { level: 40, vip: 6 } } as const;

const isOpen = (speed: 2 | 3) => {
  const { level, vip } = UNLOCKS[speed];
  return ObjectManager.$gameActors.getLeaderLevel() >= level || GameDataManager.$playerInfo.vip_lv >= vip;
};
const locked = (index: number, defaultText: string) => toast(Functions.getMultilingualString(33, index, defaultText));
const report = (id: string, page = PAGE) => services.TADataManager.trackButtonJump(id, PAGE, page, false);

export class BattleMenuController {
  static readonly getInstance = perLogin(() => new BattleMenuController());
  private _battleMenuLayer: BattleMenuLayer | null;
  private _isWaiting = false;
  private _attackCallback: Command = null;
  private _autoAttackCallback: Command = null;
  private _escapeCallback: Command = null;
  private picker: PickerLayer | null = null;

  /** Closes the menu if it exists. */
  static close(): void {
    BattleMenuController.getInstance.now()?.remove();
  }
  constructor() {
    this._battleMenuLayer = new BattleMenuLayer(this);
  }

  init(attack: Command, autoAttack: Command, flee: Command): void {
    this._attackCallback = attack;
    this._autoAttackCallback = autoAttack;
    this._escapeCallback = flee;
  }
  /** True while the player can give a command. */
  isWaiting(): boolean {
    return this._isWaiting;
  }
  show(): void {
    this._isWaiting = true;
    this._battleMenuLayer?.showBattleMenuLayer();
  }
  /** Tells the player whose turn it is, and what he can do. */
  guide(): void {
    const hero = currentActor();
    const name = hero?.name ?? '';
    // There may be no action unless the player is choosing a target.
    const action = BattleState.isWaitingSelect() ? inputtingAction() : null;
    if (!action)
      this._battleMenuLayer?.showHint(`轮到${name}，请下令${hero?.isConfused() ? '（心神已乱，未必听从）' : ''}`);
    else if (!allBattleMembers().some((battler) => battler.waitingSelect()))
      this._battleMenuLayer?.showHint('眼下无人可选，请另下一令');
    else if (action.isItem() && action.isForUser())
      this._battleMenuLayer?.showHint(`点己方任意一人，${name}便用出${action.item().name}`);
    else if (action.isForFriend() && action.isForAll())
      this._battleMenuLayer?.showHint(`点有标记的同伴，${name}便帮助所有同伴`);
    else if (action.isForFriend()) this._battleMenuLayer?.showHint(`${name}要帮助谁？请点选己方武将`);
    else if (action.isItem()) this._battleMenuLayer?.showHint(`${name}要赠礼给谁？请点选英灵`);
    else if (action.isForRandom()) this._battleMenuLayer?.showHint(`点有标记的敌人，${name}便随意打向敌人`);
    else if (action.isForAll()) this._battleMenuLayer?.showHint(`点有标记的敌人，${name}便打向所有敌人`);
    else this._battleMenuLayer?.showHint(`${name}要攻击谁？请点选敌人`);
  }
  onlyAutoButton(): void {
    this._isWaiting = true;
    this._battleMenuLayer?.onlyAutoButton();
  }
  hideAllButton(): void {
    this._isWaiting = false;
    this._battleMenuLayer?.hideAllButton();
  }
  showBattleTurnNum(turn: number): void {
    this._battleMenuLayer?.setBattleTurnNum(String(turn));
  }
  showSkillInfo(iconIndex: number, name: string): void {
    this._battleMenuLayer?.showSkillInfo(iconIndex, name);
  }
  hideSkillInfo(): void {
    this._battleMenuLayer?.hideSkillInfo();
  }
  /** Removes the menu. A battle may end while the player is still choosing. */
  remove(): void {
    this.picker?.destroy();
    this._battleMenuLayer?.destroy();
    this._battleMenuLayer = null;
    if (BattleMenuController.getInstance.now() === this) BattleMenuController.getInstance.forget();
  }

  // -------------------------------------------------------------- commands

  clickAttack(): void {
    report('战斗界面攻击');
    this._attackCallback?.();
  }
  clickEscape(): void {
    report('战斗界面逃跑', '主界面');
    this._escapeCallback?.();
  }
  clickAutoButton(): void {
    report('战斗界面自动');
    if (this._autoAttackCallback && !BattleState.isAutoAttack()) this._battleMenuLayer?.onlyAutoButton();
    else this.hideAllButton();
    this._autoAttackCallback?.();
  }

  clickAccelerate(): void {
    report('战斗界面加速');
    const speed = storedSpeed();
    if (speed === 1 && isOpen(2)) this.setSpeed(2);
    else if (speed === 1) locked(1, '明月等级到达20级或V2可开启2倍加速');
    else if (speed === 2 && isOpen(3)) this.setSpeed(3);
    else if (speed === 2 || speed === 3) {
      if (speed === 2) locked(2, '明月等级达到40级或V6可开启3倍加速');
      this.setSpeed(1);
    }
  }
  setSpeed(speed: number): void {
    BattleState.setSpeedType(speed);
    this._battleMenuLayer?.setAccelerateImage(speed);
  }

  clickProp(): void {
    report('战斗界面道具', '战斗道具选择');
    const party = ObjectManager.$gameParty;
    const items = party.items().filter((item) => (item.occasion === 0 || item.occasion === 1) && party.canUse(item));
    const layer = new BattleItemsLayer((item: ItemRow | null) => {
      layer.destroy();
      const action = item && inputtingAction();
      if (!action) return;
      action.setItem(item.id);
      startWaitingSelect();
    });
    layer.setItemsData(items.map((itemData) => ({ itemData, count: party.numItems(itemData) })));
    layer.setActorData(currentActor());
    this.picker = showScreen(layer, () => layer.destroy());
  }

  clickStrategy(): void {
    report('战斗界面策略', '战斗策略选择');
    const hero = currentActor();
    const layer = new BattleSkillsLayer((skill: SkillRow | null) => {
      layer.destroy();
      const action = skill && inputtingAction();
      if (!action) return;
      action.setSkill(skill.id);
      if (!action.isForUser()) return startWaitingSelect();
      clearAllMemberState();
      action.setTarget(0);
      services.Scene_Battle.onActorOk();
    });
    layer.setSkillsData(hero?.skills() ?? []);
    layer.setActorData(hero);
    this.picker = showScreen(layer, () => layer.destroy());
  }
}

declare module '../../services' {
  interface Services {
    BattleMenuController: typeof BattleMenuController;
  }
}
services.BattleMenuController = BattleMenuController;
