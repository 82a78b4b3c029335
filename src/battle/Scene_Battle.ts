/** The scene of a formation battle: runs it step by step, and passes the player's commands to it. */
import { toast } from '../app/popups/toast';
import { ImageManager } from '../app/resources/ImageManager';
import { clearImageUrls, imagesReady } from '../app/resources/preload';
import { Scene_Base } from '../app/scene/Scene_Base';
import { AudioManager } from '../app/sound/AudioManager';
import { Window_Message } from '../app/windows/message/Window_Message';
import { stageSize } from '../engine/display/stageSize';
import { setItem } from '../engine/host/storage';
import type { Game_Enemy } from '../party/enemies/Game_Enemy';
import { services } from '../services';
import { GameDataManager } from '../state/GameDataManager';
import { LEADER } from '../state/ids';
import { ObjectManager } from '../state/ObjectManager';
import type { ItemRow } from '../state/rows';
import { BattleState } from './BattleState';
import { processEscape } from './flow/settlement';
import { playBattleBgm } from './flow/setup';
import {
  clearAllMemberState,
  inputtingAction,
  startBattle,
  startInput,
  startProcessTurn,
  startWaitingSelect,
  update as updateBattle,
} from './flow/turns';
import { Spriteset_Battle } from './view/Spriteset_Battle';
import { Window_BattleLog } from './view/Window_BattleLog';

const BLACK = '#000000';

const hud = () => services.BattleMenuController.getInstance();
const top = () => services.MenuTopController?.getInstance();

export class Scene_Battle extends Scene_Base {
  private _resIsReady = false;
  private _spriteset: Spriteset_Battle | null = null;

  constructor() {
    super();
    services.MainMenuController?.getInstance().hideRightButton();
  }

  override create(): void {
    super.create();
    this.graphics.drawRect(0, 0, stageSize.width, stageSize.height, BLACK);
    clearImageUrls();
    this._spriteset = new Spriteset_Battle();
    top()?.hideMenuTop();
  }

  override isReady(): boolean {
    if (!this._spriteset || !imagesReady()) return false;
    if (!this._resIsReady) this.createAndDisplay(this._spriteset);
    return super.isReady();
  }

  private createAndDisplay(spriteset: Spriteset_Battle): void {
    this._resIsReady = true;
    this.addChild(spriteset);
    this.createWindowLayer();
    const log = new Window_BattleLog();
    const message = new Window_Message().init();
    for (const window of [log, message, ...message.subWindows()]) this.addWindow(window);
    BattleState.setLogWindow(log);
    BattleState.setSpriteset(spriteset);
    log.setSpriteset(spriteset);
  }

  override start(): void {
    super.start();
    this.startFadeIn(this.fadeSpeed(), false);
    BattleState.setIsInBattle(true);
    playBattleBgm();
    startBattle();
    services.MainMenuController?.getInstance().hideRightButton();
    hud().init(
      () => this.commandAttack(),
      () => this.commandAutoAttack(),
      () => this.commandEscape(),
    );
    ObjectManager.$gamePlayer.clearPathFindingResult();
  }

  override update(): void {
    const active = this.isActive();
    ObjectManager.$gameTimer.update(active);
    ObjectManager.$gameScreen.update();
    if (active && !this.isBusy()) {
      updateBattle();
      this.changeInputWindow();
    }
    super.update();
  }

  /** Shows the commands for the current phase, unless the battle is already decided. */
  changeInputWindow(): void {
    if (BattleState.isDecided()) return;
    if (BattleState.isInputting() || BattleState.isWaitingSelect()) {
      if (!hud().isWaiting()) hud().show();
      hud().guide();
    } else if (BattleState.isAutoAttack() && !BattleState.isAutomaticWalk()) {
      if (!hud().isWaiting()) hud().onlyAutoButton();
    }
  }

  override stop(): void {
    super.stop();
    this.startFadeOut(this.fadeSpeed(), false);
  }

  override terminate(): void {
    top()?.showMenuTop();
    super.terminate();
    ObjectManager.$gameParty.onBattleEnd(true);
    ObjectManager.$gameTroop.onBattleEnd();
    BattleState.setIsInBattle(false);
    // A hero may have gained a level, so the displayed strength has to be updated.
    services.PlayerInfoController?.getInstance.now()?.updateCe();
    // The menu is still open if the player was logged out during the battle.
    services.BattleMenuController.close();
    AudioManager.stopMe();
    ImageManager.clearRequest();
    this._spriteset?.destroy();
  }

  // -------------------------------------------------------------- commands

  commandAttack(): void {
    inputtingAction()?.setAttack();
    startWaitingSelect();
  }

  commandAutoAttack(): void {
    const wasOn = BattleState.isAutoAttack();
    setItem('AutoAttack', String(!wasOn));
    BattleState.setAutoAttack(!wasOn);
    if (wasOn || !(BattleState.isInputting() || BattleState.isWaitingSelect())) return;
    const action = inputtingAction();
    action?.setTarget(-1);
    action?.setAttack();
    startProcessTurn();
    clearAllMemberState();
  }

  commandEscape(): void {
    hud().hideAllButton();
    processEscape();
  }

  static onActorOk(): void {
    useCommand(0, (item) => ObjectManager.$gameParty.loseUserItem(item, 1));
  }

  static onEnemyOk(enemy: Game_Enemy): void {
    useCommand(enemy.enemyId(), (item, joined) => {
      ObjectManager.$gameParty.loseUserItem(item, 1);
      winOver(enemy, item, joined);
    });
  }
}

type Won = Parameters<typeof ObjectManager.$gameParty.addActorsFromServer>[0];

/**
 * Uses the item of the current command. The player can't give other commands until the server has replied. If it
 * refuses the item, nothing happens, and the hero gets a new command.
 */
function useCommand(enemyId: number, used: (item: ItemRow, joined: Won) => void): void {
  const action = inputtingAction();
  startProcessTurn();
  if (!action?.isItem()) return;
  const item = action.item() as ItemRow;
  BattleState.setWaitingItem(true);
  hud().hideAllButton();
  services.HttpManager.consumeItem(item.id, 1, enemyId, (reply) => {
    BattleState.setWaitingItem(false);
    // The boss may have been defeated meanwhile, which ends the battle.
    const goesOn = !BattleState.isDecided() && inputtingAction() === action;
    if (reply.state === 0) return used(item, reply.data.milkActors ?? []);
    toast('使用道具失败');
    if (goesOn) startInput();
  });
}

/** Gives a gift to the spirit of a hero. Each gift increases its affection, until the hero joins. */
function winOver(enemy: Game_Enemy, item: ItemRow, heroes: Won): void {
  const affinity = GameDataManager.$gameDicMilk;
  const { $gameParty, $gameActors } = ObjectManager;
  for (const { actorID } of heroes)
    affinity.addMilk(actorID, LEADER, -(GameDataManager.getActorsData(actorID)?.piece ?? 0));
  $gameActors.joinActors(heroes as Parameters<typeof $gameActors.joinActors>[0]);
  $gameParty.addActorsFromServer(heroes);
  for (const { actorID } of heroes) {
    const hero = $gameParty.getActorById(actorID);
    if (hero) services.GetHeroController.getInstance().getHero(hero);
  }
  const heroId = enemy.enemy().actorid;
  toast(`${GameDataManager.getActorsData(heroId)?.name ?? ''}好感度+${item.likingUp}`);
  affinity.addMilk(heroId, LEADER, item.likingUp);
}

declare module '../services' {
  interface Services {
    Scene_Battle: typeof Scene_Battle;
  }
}
services.Scene_Battle = Scene_Battle;
