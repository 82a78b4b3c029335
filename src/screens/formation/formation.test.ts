import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import '../../battle/BattleManager';
import { FormationsData } from '../../battle/formation/FormationsData';
import type { Game_Actor } from '../../party/heroes/Game_Actor';
import { newGame, ownHeroes } from '../../party/testing';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { FormationController } from './FormationController';

const controller = FormationController.getInstance();
const layer = () => controller['_formationLayer']!;
const grid = () => layer().copyOfGrid();
const offered = () => layer()['_actorDataArray'].map(({ _actorId }) => _actorId);
const upload = vi.fn();
let heroes: Game_Actor[];
let isBoss: boolean;

beforeEach(() => {
  newGame();
  heroes = ownHeroes(1, 2, 3, 4);
  isBoss = false;
  upload.mockReset().mockResolvedValue({ state: 0, data: {} });
  Object.assign(services, {
    PveController: {
      getInstance: () => ({ getIsPVEBattle: () => isBoss, getFallenActors: () => [2], setIsPVEBattle: vi.fn() }),
    },
    HttpManager: { uploaduserformation: upload },
  });
  Object.assign(ObjectManager.$gameMap, { setMapTaskExcute: vi.fn() });
  Object.assign(ObjectManager.$gamePlayer, { refresh: vi.fn() });
  FormationsData.allFormations = [
    {
      formationID: 0,
      formationType: 3,
      formationName: '方圆',
      formation: [
        [1, 0, 2],
        [0, 0, 0],
        [0, 0, 0],
      ],
    },
    {
      formationID: 1,
      formationType: 3,
      formationName: '先锋',
      formation: [
        [1, 0, 3],
        [0, 4, 0],
        [0, 0, 0],
      ],
    },
  ];
});
afterEach(() => controller.removeFormationLayer());

it('the chosen hero takes a cell, whoever stood there goes back and loses what the formation gave him', async () => {
  controller.showFormationLayer();
  expect(offered()).toEqual([3, 4]);
  layer()['onSelect'](0);
  layer().clickFormationCell(0, 2);
  expect([grid()[0], offered()]).toEqual([
    [1, 0, 3],
    [2, 4],
  ]);
  const type = GameDataManager.$gameFormations.findIndex((row) => row?.buff?.[0]?.def);
  layer().setFormationData(grid(), type, 0, '');
  layer()['onSelect'](0);
  layer().clickFormationCell(0, 1);
  expect(heroes[1]!.formationBuff(3)).toBeGreaterThan(0);
  layer().clickFormationCell(0, 1);
  expect([heroes[1]!.formationBuff(3), offered()]).toEqual([0, [2, 4]]);
  for (const column of [0, 2]) layer().clickFormationCell(0, column);
  layer().TouchAcceptButton();
  expect(upload).not.toHaveBeenCalled();
});

it('another kind of formation begins with an empty field', () => {
  controller.showFormationLayer();
  layer().nextFormation();
  expect([grid().flat().filter(Boolean), offered()]).toEqual([[], [1, 2, 3, 4]]);
});

it('when the list is sorted anew, the marked place stays, and the hero who stands there now takes the next cell', () => {
  controller.showFormationLayer();
  heroes[3]!.setLevel(50);
  layer()['onSelect'](offered().indexOf(3));
  layer().filter!.selectedType(3);
  expect(offered()).toEqual([4, 3]);
  layer().clickFormationCell(0, 1);
  expect(grid()[0]).toEqual([1, 4, 2]);
});

it('heroes of a saved team leave one after the other, also when one of them was chosen in the list before', () => {
  controller.showFormationLayer();
  layer()['onSelect'](offered().indexOf(4));
  const { formation, formationType, formationID, formationName } = FormationsData.getFormations()[0]!;
  controller.useFormation(formation, formationType, formationID, formationName);
  layer().clickFormationCell(0, 2);
  layer().clickFormationCell(1, 1);
  expect(grid().flat().filter(Boolean)).toEqual([1]);
});

it('a line-up for one occasion begins with the usual one, but for those who can’t come', () => {
  isBoss = true;
  controller.showTempFormation(0, vi.fn(), true);
  expect(grid()[0]).toEqual([1, 0, 0]);
});

it('those who were picked for a battle that never comes about make room for the usual ones', () => {
  controller.showTempFormation(0, vi.fn(), false);
  layer()['onSelect'](offered().indexOf(4));
  layer().clickFormationCell(0, 0);
  layer().TouchAcceptButton();
  const fighters = () => ObjectManager.$gameParty.battleMembers().map((hero) => hero.actorId());
  expect(fighters()).toEqual([4]);
  FormationsData.dropTmp();
  expect(fighters()).toEqual([1, 2]);
});

it('a picker for a farm that was closed does not keep the leader out of the own line-up', () => {
  controller.showTempFormation(1, vi.fn(), false);
  controller.removeFormationLayer();
  controller.showFormationLayer();
  const { formation, formationType, formationID, formationName } = FormationsData.getFormations()[0]!;
  controller.useFormation(formation, formationType, formationID, formationName);
  expect(grid()[0]).toEqual([1, 0, 3]);
});

it('what the server refuses stays on the screen and changes nothing', async () => {
  upload.mockResolvedValue({ state: 1, data: '武将正忙' });
  controller.showFormationLayer();
  layer().clickFormationCell(0, 2);
  layer().TouchAcceptButton();
  await Promise.resolve();
  expect([controller.isVisible(), FormationsData.getCurrentFormation().formation[0]]).toEqual([true, [1, 0, 2]]);
});

it.each([
  [
    'a farm leaves the leader at home, also from a saved team',
    1,
    null,
    false,
    [2, 3, 4],
    [
      [0, 0, 3],
      [0, 4, 0],
    ],
  ],
  [
    'the boss sees nobody twice',
    0,
    null,
    true,
    [1, 3, 4],
    [
      [1, 0, 3],
      [0, 4, 0],
    ],
  ],
  [
    'a preset offers everybody but those of the other fields, also from a saved team',
    1,
    [3],
    false,
    [2, 4],
    [
      [0, 0, 0],
      [0, 4, 0],
    ],
  ],
])('%s', (_, farmType, leftOut, boss, expected, team) => {
  isBoss = boss;
  const picked = vi.fn();
  controller.showTempFormation(farmType, picked, false, false, leftOut);
  expect(offered()).toEqual(expected);
  const { formation, formationType, formationID, formationName } = FormationsData.getFormations()[0]!;
  controller.useFormation(formation, formationType, formationID, formationName);
  expect(grid().slice(0, 2)).toEqual(team);
  layer().TouchAcceptButton();
  expect(picked).toHaveBeenCalledWith([...team, [0, 0, 0]], 3);
  expect([FormationsData.isTmp(), FormationsData.getFarmType(), controller.isVisible()]).toEqual([
    true,
    farmType,
    false,
  ]);
});

it('whoever makes room for the team of a revolt loses what the formation gave him', () => {
  const [leader, second] = heroes as [Game_Actor, Game_Actor];
  for (const hero of [leader, second]) hero.addFormationBuff({ def: 0.5 } as never);
  Functions.setFormationActors([second]);
  expect([leader.formationBuff(3), second.formationBuff(3)]).toEqual([0, 0.5]);
  expect(FormationsData.getCurrentFormation().formation[0]).toEqual([0, 0, 2]);
});
