/** scratch */
import { beforeAll, it, vi } from 'vitest';
import '../../../src/app/screens/ScreenManager';
import { readFileSync } from 'node:fs';
import { lineUp } from './player';
import { setRandom } from '../../../src/engine/base/random';
import { setItem } from '../../../src/engine/host/storage';
import { formation, newGame } from '../../../src/party/testing';
import { services } from '../../../src/services';
import { GameDataManager } from '../../../src/state/GameDataManager';
import { ObjectManager } from '../../../src/state/ObjectManager';
import '../../../src/state/play/Game_System';
import '../../../src/state/play/Game_Temp';
import '../../../src/net/HttpManager';
import '../../../src/net/SocketManager';
import { BattleManager } from '../../../src/battle/BattleManager';
import { Window_BattleLog } from '../../../src/battle/view/Window_BattleLog';
import { bossPlans } from '../../offers/bosses';
import { troopId } from '../../tables/battle/troops';
import { placeIds } from '../../tables/places';

const boss = { health: 1e6, now: 1e6, blows: [] as number[] };
beforeAll(() => {
  newGame();
  Object.assign(ObjectManager.$gameMap, { tiantiType: () => 1 });
  Object.assign(ObjectManager, { $gameScreen: { onBattleStart: vi.fn() } });
  Object.assign(services, { Game_Farms: class {} });
  Object.assign(services, { PveController: { getInstance: () => ({ getBossID: () => 1, getActivityID: () => 1, getBossRealTimeHP: () => boss.now, bossMaxHP: () => Math.ceil(boss.health / ObjectManager.$gameTroop._enemies.length) }) } });
  GameDataManager.initData();
  vi.spyOn(services.HttpManager, 'battleRewards').mockReturnValue(new Promise(() => {}));
  vi.spyOn(services.SocketManager, 'sendAttackHurtValue').mockImplementation((harm: number) => {
    boss.blows.push(harm);
    if (harm > 0) boss.now -= harm;
    for (const enemy of ObjectManager.$gameTroop._enemies) enemy.setHp(Math.ceil(boss.now / ObjectManager.$gameTroop._enemies.length));
  });
  setItem('AutoAttack', 'true');
});

let enemyLevel = 1;
let variant: any = 'general';
const homes = [placeIds.guangzong, placeIds.hulaoPass, placeIds.changan];
function troopOf(id: number) {
  const t = troopId(homes[id - 1]!, variant === 'general' ? 'general' : 'guard');
  const row = GameDataManager.$dataTroops[t] as any;
  if (variant === 'alone') Object.assign(row, { enemyId2: 0, enemyId3: 0, qianghua: [row.qianghua[0], 0, 0, 0, 0] });
 if (variant === 'aloneplain') Object.assign(row, { enemyId2: 0, enemyId3: 0, qianghua: [0, 0, 0, 0, 0] });
  return t;
}
function fight(id: number, seed: number) {
  setRandom(seed);
  for (const hero of ObjectManager.$gameParty.members()) hero.recoverAll();
  const log = new Window_BattleLog();
  let result = -1, rounds = 0;
  Object.assign(boss, { health: 5e7, now: 5e7, blows: [] });
  BattleManager.setBattleType(9);
  BattleManager.setTempLevel(enemyLevel);
  BattleManager.setup(troopOf(id), true, true);
  BattleManager.setLogWindow(log);
  BattleManager.setEventCallback((outcome) => { result = outcome; });
  BattleManager.startBattle();
  for (let step = 0; step < 60000 && result < 0; step++) {
    rounds = Math.max(rounds, ObjectManager.$gameTroop.turnCount());
    BattleManager.update();
    log.update();
  }
  return { result, rounds, harm: boss.blows.reduce((a, b) => a + Math.max(0, b), 0), blows: boss.blows.length, most: Math.max(...boss.blows) , neg: boss.blows.filter((b) => !(b > 0)).length};
}

function team(kept: any, ids: number[]) {
  ObjectManager.$gameActors = new services.Game_Actors();
  ObjectManager.$gameParty = new services.Game_Party();
  Object.assign(GameDataManager.$playerInfo, { civilianPostId: kept.posts[0], militaryPostId: kept.posts[1] });
  const records = structuredClone(Object.values(kept.heroes)) as any[];
  ObjectManager.$gameActors.addActors(records);
  ObjectManager.$gameParty.restoreActorsFormServer(records);
  const cells = kept.formation.formation as number[][];
  const own = cells.flat().filter(Boolean);
  const out = ids.slice();
  Object.assign(formation, { formationType: kept.formation.formationType, formation: cells.map((row) => row.map((id) => (id ? (out.shift() ?? 0) : 0))) });
  if (ids === own) formation.formation = cells;
  ObjectManager.$gameParty.setBattleMembers();
  ObjectManager.$gameParty.updatePartyFormationBuff();
}

it('tells', () => {
  const all = JSON.parse(readFileSync('/tmp/look/bosses/kept.json', 'utf8')) as any[];
  const rows: string[] = [];
  const pick = [[6, 'half an hour'], [12, 'ten minutes'], [24, 'half an hour'], [33, 'half an hour'], [45, 'half an hour'], [45, 'ten minutes'], [58, 'half an hour, month card'], [75, 'two hours']] as const;
  const teams: [string, () => void][] = [
    ...[5, 12, 25, 35, 45, 60].map((level): [string, () => void] => [`plain ${level}`, () => { lineUp(level); ObjectManager.$gameParty.updatePartyFormationBuff(); }]),
    ...pick.map(([level, who]): [string, () => void] => { const kept = all.find((k) => k.level === level && k.who === who); return [`${who.slice(0, 9)}${who.includes('card') ? '+' : ''} ${level}`, () => team(kept, kept.formation.formation.flat().filter(Boolean))]; }),
  ];
  rows.push(['', ...teams.map(([n]) => n)].join('\t'));
  for (variant of ['general', 'guard']) for (const [id, levels] of [[1, [5, 15, 25]], [2, [10, 15, 20, 25, 35]], [3, [25, 35, 45]]] as const) for (enemyLevel of levels) {
    rows.push([`${variant} ${id} L${enemyLevel}`, ...teams.map(([, stands]) => { stands(); const f = [1, 2].map((s) => fight(id, s)); return `${Math.round((f[0]!.harm + f[1]!.harm) / 2000)}k/${f[0]!.rounds}`; })].join('\t'));
  }
  vi.mocked(console.log).mockRestore();
  console.log(rows.join('\n'));
});
