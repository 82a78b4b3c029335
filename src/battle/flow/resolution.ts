/** Applies an action to one target. The target may reflect it or strike back, or another battler may be hit instead. */
import { toast } from '../../app/popups/toast';
import { random } from '../../engine/base/random';
import { Game_Action } from '../../party/actions/Game_Action';
import type { Game_Battler } from '../../party/battlers/Game_Battler';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { state } from '../BattleState';

export function invokeAction(subject: Game_Battler, target: Game_Battler): void {
  const action = state._action!;
  if (random() < action.itemMrf(target)) invokeMagicReflection(subject, target);
  else if (random() < action.itemCnt(target)) invokeCounterAttack(subject, target);
  else invokeNormalAction(subject, target);
  subject?.setLastTarget(target);
}

const collapseIfDead = (battler: Game_Battler) => {
  if (battler.isDead()) battler.performCollapse();
};

export function invokeMagicReflection(subject: Game_Battler, target: Game_Battler): void {
  const action = state._action!;
  action._reflectionTarget = target;
  state._logWindow?.displayReflection();
  action.apply(subject);
  collapseIfDead(subject);
}

export function invokeCounterAttack(subject: Game_Battler, target: Game_Battler): void {
  const counter = new Game_Action(target);
  counter.setAttack();
  state._logWindow?.displayCounter(target);
  counter.apply(subject);
  collapseIfDead(subject);
}

export function invokeNormalAction(subject: Game_Battler, target: Game_Battler): void {
  const hitTarget = applySubstitute(target);
  const damage = state._action!.apply(hitTarget);
  const itemId = hitTarget.gotHurtUseItemId();
  const item = GameDataManager.$dataItems[itemId];
  // After an enemy's blow the server alone checks the bag.
  const mayHaveItem = subject?.isEnemy() || ObjectManager.$gameParty.numItems(item) > 0;
  if (damage > 0 && item && mayHaveItem && hitTarget.hp > 0) treatWound(hitTarget, itemId);
}

/** Returns the battler who is actually hit: a friend with more health may protect the target. */
export function applySubstitute(target: Game_Battler): Game_Battler {
  const substitute = target.friendsUnit().substituteBattler();
  if (!substitute || substitute === target || substitute.hp <= target.hp || !state._action!.isAttack()) return target;
  state._logWindow?.displaySubstitute(substitute, target);
  return substitute;
}

/** Heals an injured battler with an item. The battle continues while the server checks the request. */
function treatWound(battler: Game_Battler, itemId: number): void {
  services.HttpManager.consumeItem(itemId, 1, 0, ({ state: answer }) => {
    if (answer !== 0) {
      toast(Functions.getMultilingualString(107, 2, '使用道具失败'));
      return;
    }
    const item = GameDataManager.$dataItems[itemId]!;
    const action = new Game_Action(battler);
    action.setItem(itemId);
    action.setTarget(battler.index());
    action.apply(battler);
    state._logWindow?.showAnimation(battler, [battler], item.animationId);
    ObjectManager.$gameParty.loseUserItem(item, 1);
  });
}

// -------------------------------------------------------------- possible targets

/**
 * Targets that a battler can reach: everybody in the nearest occupied column of the other side. His class decides in
 * which order columns are checked, and some abilities reach further columns.
 */
function defaultTargets(subject: Game_Battler, opponents: readonly Game_Battler[]): Game_Battler[] {
  const order = subject.attackOrder();
  const living = opponents.filter((battler) => battler.isAlive());
  if (!order.length) return living;
  const targets: Game_Battler[] = [];
  let moreColumns = subject.moveEffectValue();
  for (const depth of order) {
    const column = subject.isActor() ? depth : 2 - depth;
    const inColumn = living.filter(({ _matrixX }) => _matrixX === column);
    if (!inColumn.length) continue;
    targets.push(...inColumn);
    moreColumns -= 1;
    if (moreColumns === -1) break;
  }
  return targets;
}

export const defaultEnemyTargets = (hero?: Game_Battler | null): Game_Battler[] =>
  hero ? defaultTargets(hero, ObjectManager.$gameTroop.members()) : [];
export const defaultActorTargets = (enemy: Game_Battler): Game_Battler[] =>
  defaultTargets(enemy, ObjectManager.$gameParty.members());
export const getDefaultTargets = (subject: Game_Battler): Game_Battler[] =>
  subject.isActor() ? defaultEnemyTargets(subject) : defaultActorTargets(subject);
