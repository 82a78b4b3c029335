import { beforeEach, expect, it, vi } from 'vitest';
import '../app/screens/ScreenManager';
import '../map/world/Game_Screen';
import '../map/world/Game_Timer';
import { setItem } from '../engine/storage';
import { advance, useTestClock, serveFiles, settle } from '../engine/testing';
import { newGame, ownHeroes } from '../party/testing';
import { services } from '../services';
import { GameDataManager } from '../state/GameDataManager';
import { ObjectManager } from '../state/ObjectManager';
import '../state/play/Game_System';
import '../state/play/Game_Temp';
import '../net/HttpManager';
import { BattleManager } from './BattleManager';
import { BattleMenuController } from './hud/BattleMenuController';
import { state } from './BattleState';
import { Scene_Battle } from './Scene_Battle';
import { SceneManager } from '../app/scene/SceneManager';
const results: number[] = [];
const S: any = services;
beforeEach(() => {
  newGame();
  useTestClock();
  serveFiles({});
  Object.assign(ObjectManager.$gameMap, { tiantiType: () => 1, battleback1Name: () => 'Grassland' });
  Object.assign(ObjectManager, { $gameScreen: new S.Game_Screen(), $gameTimer: new S.Game_Timer() });
  Object.assign(ObjectManager.$gamePlayer, { clearPathFindingResult: vi.fn() });
  Object.assign(services, { Game_Farms: class {}, TipsLayer: S.TipsLayer });
  GameDataManager.initData();
  for (const c of ['MainMenuController', 'MenuTopController']) S[c] = { getInstance: () => new Proxy({}, { get: () => () => {} }) };
  vi.spyOn(services.HttpManager, 'battleRewards').mockReturnValue(new Promise(() => {}));
  vi.spyOn(SceneManager, 'pop').mockImplementation(() => {});
});
const rnd = (n: number) => Math.floor(Math.random() * n);
const log: string[] = [];
async function play(troop: number) {
  setItem('AutoAttack', Math.random() < 0.2 ? 'true' : 'false');
  setItem('speedType', '3');
  results.length = 0;
  log.length = 0;
  vi.spyOn(services.HttpManager, 'consumeItem').mockImplementation(((_id: number, _c: number, _e: number, done: any) => {
    setTimeout(() => done(Math.random() < 0.7 ? { state: 0, data: {} } : { state: 1, data: 'no' }), 0);
  }) as any);
  BattleManager.setup(troop, true, true);
  BattleManager.setEventCallback((r) => results.push(r));
  const scene: any = new Scene_Battle();
  scene.create();
  scene.createAndDisplay(scene._spriteset);
  scene.start();
  let idle = 0, last = '';
  for (let step = 0; step < 60000 && !results.length; step++) {
    advance(1000 / 60, 1);
    if (step % 20 === 0) await new Promise((r) => setTimeout(r, 0));
    scene.update();
    const now = `${state._phase}/${state._battleTurnCount}/${state._selectedRoleIndex}`;
    idle = now === last ? idle + 1 : 0; last = now;
    if (idle > 3000) { log.push('STUCK ' + now); return -9; }
    if (!BattleManager.isInputting() && !BattleManager.isWaitingSelect() && Math.random() < 0.003) {
      const all = BattleManager.allBattleMembers(); const b = all[rnd(all.length)];
      const id = 2 + rnd(GameDataManager.$dataStates.length - 2);
      if (b?.isAlive()) { b.addState(id); log.push(`state ${id} on ${b.name}`); }
    }
    if (Math.random() < 0.3) continue;
    const hud: any = BattleMenuController.getInstance();
    if (BattleManager.isInputting()) {
      const pick = rnd(5);
      const layersOf = () => (hud as any);
      if (pick === 0) { log.push('attack'); hud.clickAttack(); }
      else if (pick === 1) {
        const hero = BattleManager.currentActor()!; const skills = hero.skills().filter((s) => hero.mp >= (s.mpCost||0));
        const s = skills[rnd(skills.length)]; if (s) { log.push('skill ' + s.id+' scope'+s.scope); BattleManager.inputtingAction()?.setSkill(s.id);
          if (s.scope !== 11) BattleManager.startWaitingSelect(); else { BattleManager.clearAllMemberState(); BattleManager.inputtingAction()?.setTarget(0); Scene_Battle.onActorOk(); } }
      } else if (pick === 2) {
        const items = GameDataManager.$dataItems.filter((i) => i && i.occasion < 2 && ObjectManager.$gameParty.canUse(i));
        const i = items[rnd(items.length)]; if (i) { log.push('item ' + i.id); BattleManager.inputtingAction()?.setItem(i.id); BattleManager.startWaitingSelect(); }
      } else if (pick === 3 && Math.random() < 0.05) hud.clickAutoButton();
    } else if (BattleManager.isWaitingSelect()) {
      const sprites = scene._spriteset.battlerSprites();
      const marked = sprites.filter((s: any) => s._battler.waitingSelect());
      if (!marked.length) { log.push('nobody marked'); hud.clickAttack(); continue; }
      const s = marked[rnd(marked.length)]; log.push('tap ' + s._battler.name); s.processTouch({ stopPropagation() {} });
    }
  }
  if (!results.length) { log.push('END ' + last); return -8; }
  scene.terminate();
  return results[0]!;
}
it('fuzz', async () => {
  const heroes = ownHeroes(1, 2, 3, 4, 5);
  for (const i of GameDataManager.$dataItems) if (i && i.occasion < 2) ObjectManager.$gameParty.gainUserItem(i, 3);
  const out: Record<string, number> = {};
  const end = Date.now() + 90_000;
  for (let n = 0; Date.now() < end; n++) {
    for (const h of heroes) h.recoverAll();
    const troops = GameDataManager.$dataTroops.filter((t) => t?.enemyId1);
    const t = troops[rnd(troops.length)]!;
    let r: string;
    try { r = String(await play(t.id)); } catch (e: any) { r = String(e.stack).split('\n').slice(0, 6).join(' | '); process.stdout.write(r + '\n  ' + log.slice(-8).join('; ') + '\n'); if (Object.keys(out).length > 6) break; }
    if (r.startsWith('-')) process.stdout.write(`troop ${t.id} -> ${r} ${log.slice(-8).join('; ')}\n`);
    out[r] = (out[r] ?? 0) + 1;
  }
  process.stdout.write(JSON.stringify(out, null, 1) + '\n');
}, 200_000);
