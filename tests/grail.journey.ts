import { expect, it } from 'vitest';
import { items, purse } from '../server/player/goods/goods';
import { magicWeapons } from '../server/player/heroes/grail';
import { itemIds } from '../world/tables/items/ids';
import { comesWith } from './player/comesWith';
import { gameServer } from './player/gameServer';
import { comesBack } from './player/newPlayer';
import type { Player } from './player/Player';

const server = gameServer();
const LEADER = 1;
const SKILL = 1;
const LAST_LEVEL = 10;

const attack = (player: Player) =>
  player.page.evaluate((id) => window.services.ObjectManager.$gameActors.actor(id).atk, LEADER);

/** Stage and level of the skill, as the server has last told them. */
const skill = (player: Player) =>
  player.page.evaluate((id) => {
    const { stageIndex, level } = window.services.GrailDataManage.getInstance().getGrailSkillData(1, id);
    return `${stageIndex}:${level}`;
  }, SKILL);

async function presses(player: Player, name: string, outcome: string): Promise<void> {
  await player.clicks({ name });
  await player.until(async () => (await skill(player)) === outcome, `${name} never led to ${outcome}`);
}

it('energy raises a skill to its end and goods lead it through; the leader stays stronger', async () => {
  const player = await comesWith(server, (owner) => {
    items(owner)[itemIds.grailShard] = 100;
    items(owner)[itemIds.grailCore] = 2;
    purse(owner).gold = 20_000;
    magicWeapons(owner).weapons[1].skills = { [SKILL]: { stage: 1, levels: [LAST_LEVEL - 1] } };
  });
  const before = await attack(player);
  await player.page.evaluate((hero) => {
    const { HeroInfoController, ObjectManager } = window.services;
    HeroInfoController.getInstance().showActorInfo(ObjectManager.$gameActors.actor(hero), false, false, true);
  }, LEADER);
  await player.clicks({ name: 'Button_Grail' });

  await player.clicks({ name: 'addItemBtn' });
  await player.clicks('天魔碎片');
  await player.clicks({ name: 'maxBtn' });
  await player.clicks('确定');
  await player.until(() =>
    player.page.evaluate(() => window.services.GrailDataManage.getInstance().getGrailCommonData(1)!.powerNumNow > 0),
  );
  await player.clicks({ name: 'cancelBtn' });
  await player.keeps('grail');

  await player.page.evaluate((skillId) => {
    window.services.ViewController.getInstance().openView('MagicWeaponInfoView', { skillId });
  }, SKILL);
  await presses(player, 'upSKillBtn', `1:${LAST_LEVEL}`);
  await player.clicks({ name: 'upSKillBtn' });
  await player.sees('技能突破');
  await presses(player, 'confirmBtn', '2:0');
  await presses(player, 'upSKillBtn', '2:1');
  await player.keeps('grail-skill');
  const after = await attack(player);
  expect(after).toBeGreaterThan(before);
  await comesBack(player);
  expect(await attack(player)).toBe(after);
});
