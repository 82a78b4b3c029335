import { beforeEach, expect, it, vi } from 'vitest';
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { asCall } from '../../../net/testing';
import '../../../modules';
import { newGame, ownHeroes } from '../../../party/testing';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import { Chess } from '../../../tactics/Chess';
import { SRPGApp } from '../../../tactics/SRPGApp';
import { pricesOf, QualitycontrolCfg } from '../growth/readers';
import { takeFruit, withFruit } from '../growth/takeFruit';
import { HeroRedPoint } from '../HeroRedPoint';
import { levelGain, levelValues } from '../rise/levelGain';
import { HeroMainController } from '../roster/HeroMainController';
import { HeroInfoUpGradeController } from '../tabs/grades/HeroInfoUpGradeController';
import { HeroInfoAdvanceController } from '../tabs/stars/HeroInfoAdvanceController';
import { HeroInfoController } from './HeroInfoController';

beforeEach(() => {
  newGame();
  GameDataManager.gameVariables = { value: () => 0 } as never;
  GameDataManager.$gameDicMilk = { getMilk: () => 0 } as never;
});

it('stays with its hero when what he gains moves him in the list', () => {
  const heroes = ownHeroes(2, 3, 4, 5);
  const page = HeroInfoController.getInstance();
  const list = () => page['_heroInfoLayer']!.getNode().List_herohead;
  const shown = () => page['_actorData']!._actorId;
  page.setLeftHeroData(heroes);
  page.showActorInfo(heroes[3]!, false, false, false);
  page.setHeroArrayIndex(page.getLeftHeroData().indexOf(heroes[3]!));
  const before = list().selectedIndex;
  heroes[3]!.resetEXP(heroes[3]!.currentExp() + 5000);
  MessageHelper.event('massage_bag_refresh_bagview');
  expect(shown()).toBe(5);
  expect(list().selectedIndex).not.toBe(before);
  // The hero who stands at his old place now answers a tap there.
  list().selectedIndex = before;
  expect(shown()).toBe(page.getLeftHeroData()[before]!._actorId);
  page.remove();
});

it('draws a hero anew below the open tab, and keeps the leader’s weapon out of battles', () => {
  const [leader] = ownHeroes(1);
  const page = HeroInfoController.getInstance();
  const node = () => page['_heroInfoLayer']!.getNode();
  page.setLeftHeroData([leader!]);
  page.showActorInfo(leader!, false, false, false);
  expect(node().Button_Grail.visible).toBe(true);
  page['_heroInfoLayer']!.showAdvanceTab();
  page.refreshBasePanel();
  expect(node().tabs.filter(({ selected }) => selected)).toEqual([node().Button_advance]);
  // A late reply to another tab, which doesn't show this one again.
  page.rise(undefined, () => {});
  expect(node().pages.children.some(({ visible }) => visible)).toBe(true);
  page.showActorInfo(leader!, true, false, false);
  expect(node().Button_Grail.visible).toBe(false);
  page.remove();
});

it('the roster lists free heroes only, and a tap in the list of the page opens the attributes', () => {
  const [, worker] = ownHeroes(2, 3, 4);
  worker!.setFarmer(3);
  const roster = HeroMainController.getInstance();
  roster.show();
  const { list } = roster['_heroMainLayer']!;
  expect((list.array as { _actorId: number }[]).map(({ _actorId }) => _actorId)).toEqual([2, 4]);
  list.selectHandler!(0);
  const page = HeroInfoController.getInstance();
  const { tabs, List_herohead, Button_property } = page['_heroInfoLayer']!.getNode();
  page['_heroInfoLayer']!.showSkillTab();
  List_herohead.selectedIndex = 1;
  expect(page['_actorData']!._actorId).toBe(4);
  expect(tabs.filter(({ selected }) => selected)).toEqual([Button_property]);
  page.remove();
  roster.remove();
});

it('what follows a hero’s rise comes once, also when the player closes his page meanwhile', () => {
  const [hero] = ownHeroes(2);
  const page = HeroInfoController.getInstance();
  page.setLeftHeroData([hero!]);
  page.showActorInfo(hero!, false, false, false);
  const next = vi.fn();
  page.rise({ words: '武将升级', ...levelGain(levelValues(hero!), levelValues(hero!)) }, next);
  expect(next).not.toHaveBeenCalled();
  page.remove();
  page.remove();
  expect(next).toHaveBeenCalledTimes(1);
});

it('foretells what fruit brings with the hero’s percentages', () => {
  const [hero] = ownHeroes(2);
  vi.spyOn(hero!, 'paramRate').mockReturnValue(0.5);
  const raised = withFruit(hero!, 'atk', 100);
  expect(hero!.plusAttribute[2]).toBe(0);
  expect(raised - hero!.atk).toBe(Math.round(100 * hero!.plusAttributeRate * 1.5));
});

it('another class brings its own skills and leaves a healthy hero healthy', () => {
  const [hero] = ownHeroes(2);
  const [from, to] = ['医者', '枪兵'].map(
    (kind) => GameDataManager.$dataClasses.find((row) => row?.classtype === kind && row.classlevel === 5)!,
  );
  hero!.changeClass(from!.id, true);
  hero!.setLevel(60);
  hero!.initSkills();
  hero!.recoverAll();
  ObjectManager.$gameParty.resetOneItem(from!.advance[0]!.id, 1);
  vi.spyOn(services.HttpManager, 'actorchangeclass').mockImplementation(
    asCall((_hero, _class, answered) => answered?.({ state: 0, data: { playerItems: [] } })),
  );
  vi.spyOn(services.HttpManager, 'setEscrowSkillId').mockResolvedValue(undefined);
  const page = HeroInfoController.getInstance();
  page.setLeftHeroData([hero!]);
  page.showActorInfo(hero!, false, false, false);
  page.showAdvance();
  HeroInfoAdvanceController.getInstance().clickTransfer(to!);
  expect(hero!._skills).toEqual(to!.learnings.map(({ skillId }) => skillId));
  expect([hero!.hp, hero!.mp]).toEqual([hero!.mhp, hero!.mmp]);
  page.remove();
});

it('what fruit, stars and grades make of a hero reaches his unit in the tactics mode', () => {
  newGame({}, 'tactics');
  vi.spyOn(GameDataManager, 'getIsSRPG').mockReturnValue(true);
  Chess.startOver();
  const [hero] = ownHeroes(2);
  const unit = SRPGApp.history.actors[1]!;
  const page = HeroInfoController.getInstance();
  page.setLeftHeroData([hero!]);
  page.showActorInfo(hero!, false, false, false);

  const eaten = { lv: 20, exp: hero!.actorExpForLevel(20), fruitObj: {} };
  takeFruit(hero!, undefined, {
    plusAttribute: hero!.plusAttribute,
    plusAttributeStandard: [],
    hero: eaten,
    realCount: 1,
  });
  expect(unit.GetActorLv()).toBe(20);

  vi.spyOn(services.HttpManager, 'actorStarUp').mockImplementation(
    asCall((_hero, answered) => answered?.({ state: 0, data: { playerItems: [] } })),
  );
  vi.spyOn(services.HttpManager, 'setEscrowSkillId').mockResolvedValue(undefined);
  page.showAdvance();
  const [next] = hero!.getNextClass();
  HeroInfoAdvanceController.getInstance()['_actorAdvanceData']._consume = [];
  HeroInfoAdvanceController.getInstance().levelUp([next!]);
  expect(unit.occupation_id).toBe(next!.id - 1);

  hero!.plusAttribute = hero!.plusAttribute.map(() => 1000);
  vi.spyOn(services.HttpManager, 'actorgradeup').mockImplementation(
    asCall((_hero, answered) => answered?.({ state: 0, data: {} })),
  );
  page.showUpGrade();
  HeroInfoUpGradeController.getInstance().clickUpGrade();
  expect(unit.getGrandLv()).toBe(1);
  page.remove();
});

it('coins for a better quality come from the purse', () => {
  Object.assign(GameDataManager.$playerInfo, { gold: 70_000, yuanbao: 5 });
  const coins = pricesOf(QualitycontrolCfg.getInstance().getItemCfgById(1)!).find(({ id }) => id === 97);
  expect(coins).toMatchObject({ need: 50_000, have: 70_000 });
});

it('puts a red dot out when somebody else has used up what the rise takes', () => {
  const [hero] = ownHeroes(2);
  const dots = HeroRedPoint.getInstance();
  const { advance } = hero!.currentClass()!;
  const owns = (share: number) => {
    for (const { type, id, count } of advance)
      if (type === 'soul') ObjectManager.$gameParty.resetSoul({ actorid: 2, count });
      else ObjectManager.$gameParty.resetOneItem(id, count * share);
  };
  vi.spyOn(Functions, 'getConfigValue').mockReturnValue(1);
  hero!.setLevel(60);
  owns(1);
  dots.compareAll();
  expect(dots.actorAdvanceRedPoint(2)).toBe(true);
  owns(0);
  HeroMainController.getInstance().show();
  expect(dots.actorAdvanceRedPoint(2)).toBe(false);
  HeroMainController.getInstance().remove();
});
