/** Brings a new player into the world, and listens to stories. */
import { setTimeout as wait } from 'node:timers/promises';
import type { ThingCell } from '../../src/things/ThingCell';
import { placeIds } from '../../world/tables/places';
import type { GameServer } from './gameServer';
import type { Player, Sight } from './Player';
import { enterAsNew, enterGame, findForm, signIn } from './signIn';
import { fightsWar } from './wars';

/** Number of looks before a walk or a talk counts as endless. */
const LONG = 1200;

export const isTalking = (player: Player) =>
  player.page.evaluate(() => window.services.ObjectManager.$gameMap.isEventRunning());

/** True while the hero walks to where the last tap has sent him. */
const isOnHisWay = (player: Player) =>
  player.page.evaluate(
    () => window.GameDataManager.gameTemp.isDestinationValid() || window.services.ObjectManager.$gamePlayer.isMoving(),
  );

/**
 * Taps on a place of the map until something comes of it. Each tap waits until the hero stands, since a late one would
 * already close the first words.
 */
export const tapsUntil = (
  player: Player,
  isAnswered: () => Promise<unknown>,
  place: () => Promise<{ x: number; y: number }>,
  complaint: string,
) =>
  player.until(
    async () => {
      if (await isAnswered()) return true;
      if (await isOnHisWay(player)) return false;
      const { x, y } = await place();
      await player.page.mouse.click(x, y, { delay: 90 });
      return false;
    },
    complaint,
    LONG,
  );

/** Taps on a person until he answers. The hero has to get there first, and the person may stroll on meanwhile. */
export const speaksTo = (player: Player, name: string) =>
  tapsUntil(
    player,
    () => isTalking(player),
    () => player.sees({ person: name }),
    `${name} never answered`,
  );

/** Waits until words are said, by a person or by the page. */
export const hears = (player: Player, words: string) =>
  player.until(
    () => player.page.evaluate((wanted) => window.GameDataManager.gameMessage.allText().includes(wanted), words),
    `${words} was never said`,
  );

/** The control that the spotlight of a lesson waits for. In a list it has no name, but words. */
const lessonOf = (player: Player): Promise<Sight | null> =>
  player.page.evaluate(() => {
    const control = window.services.MaskLayer.getInstance()['followed'];
    return control && (control.name ? { name: control.name } : (control as ThingCell).words.text);
  });

const isAsked = (player: Player) => player.page.evaluate(() => window.GameDataManager.gameMessage.isChoice());

/** Chooses an answer: the first tap marks it, the next one confirms it. */
export async function chooses(player: Player, answer: string): Promise<void> {
  await player.sees(answer);
  await player.until(async () => {
    const place = (await isAsked(player)) && (await player.finds(answer));
    if (place) await player.page.mouse.click(place.x, place.y);
    return !place;
  }, `${answer} can't be chosen`);
}

/** Chooses an answer, a little above the middle of the list. The list may have closed since the last look. */
async function answers(player: Player): Promise<void> {
  const choices = await player.finds({ kind: 'Window_ChoiceList' });
  if (choices) await player.page.mouse.click(choices.x, choices.y - 12);
}

/**
 * Taps to read on, if something waits for it. Any other tap could send the hero walking when the talk has just ended.
 */
export async function readsFurther(player: Player): Promise<void> {
  const isWaiting = await player.page.evaluate(
    () => window.GameDataManager.gameMessage.isBusy() || window.services.ObjectManager.$gameMap.isMapTaskExecute(),
  );
  if (isWaiting) await player.page.mouse.click(640, 660);
}

/** Reads on to the end of the talk, answers questions, and does what the lessons ask. */
export const readsOn = (player: Player) =>
  player.until(
    async () => {
      if (!(await isTalking(player))) return true;
      const lesson = await lessonOf(player);
      if (lesson) await player.clicks(lesson);
      else if (await isAsked(player)) await answers(player);
      else await readsFurther(player);
      return false;
    },
    'The talk never ended',
    LONG,
  );

/** Opens the book of missions. Its button may still be moving to its place, so one press may not be enough. */
export async function opensTheBook(player: Player): Promise<void> {
  const isOpen = () => player.page.evaluate(() => window.services.MissionController.getInstance().getVisible());
  while (!(await isOpen())) {
    await player.clicks({ name: 'Button_Mission' });
    await wait(500);
  }
}

/** Follows the first lesson, which leads to the book of missions. It comes again until the game has been saved. */
export async function learnsOfTheBook(player: Player): Promise<void> {
  let isOver = false;
  const book = player.sees({ kind: 'UI_MissionUI' }).finally(() => {
    isOver = true;
  });
  while (!isOver) {
    await readsOn(player);
    await wait(250);
  }
  await book;
  await player.clicks({ name: 'Button_close' });
  await player.seesNo({ kind: 'UI_MissionUI' });
}

/** Reads on until these words are said, and fights a war that comes before. */
async function readsUntilSaid(player: Player, words: string): Promise<void> {
  const isSaid = () =>
    player.page.evaluate((wanted) => window.GameDataManager.gameMessage.allText().includes(wanted), words);
  await player.until(async () => {
    if (await isSaid()) return true;
    if (await player.finds({ kind: 'Scene_SBattle' })) {
      await fightsWar(player);
      await player.clicks('点击空白处继续');
    } else if (await isAsked(player)) await answers(player);
    else await readsFurther(player);
    return false;
  }, `${words} was never said`);
}

/** Signs a new player up, listens to the prologue and follows the first lesson to the book of missions. */
export async function newPlayer(
  server: Pick<GameServer, 'visit'>,
  phone: string,
  ...realm: readonly [name?: string, group?: string]
): Promise<Player> {
  const player = await server.visit();
  await findForm(player);
  await player.clicks({ name: 'CheckBox_install_1' });
  await signIn(player, phone);
  await enterAsNew(player, ...realm);
  await readsUntilSaid(player, '中平元年');
  await learnsOfTheBook(player);
  return player;
}

/** Waits until the player has arrived on a map. */
export async function arrivesOn(player: Player, map: number): Promise<void> {
  const isThere = () => player.page.evaluate((id) => window.services.ObjectManager.$gameMap.mapId() === id, map);
  await player.until(isThere);
  await player.sees({ kind: 'Scene_Map' });
}

/** Tells whether the menu's bottom row is on the screen, or with `isThere` false, whether it has left it. */
export const hasMenu = (player: Player, isThere = true) =>
  player.page.evaluate((wanted) => {
    const { stage, services } = window;
    const row = services.MainMenuController.getInstance()._mainMenuLayer?.MainMenu.Bottom_box;
    return !!row && row.localToStage(0, row.height / 2).y < stage!.height === wanted;
  }, isThere);

/** Gives the player every button of the menu, as the story does later. */
export const getsWholeMenu = (player: Player) =>
  player.page.evaluate(async () => {
    const { ObjectManager, PlotGuide } = window.services;
    PlotGuide.setQiTianLeVisible(true);
    for (const [setter, shows] of Object.entries(PlotGuide)) if (/^set\w+Visible$/.test(setter)) shows(true);
    await ObjectManager.$gameMap.uploadGameData();
  });

/** Goes from the first picture past the announcements. For a player whom the browser knows. */
export async function readsTheNews(player: Player): Promise<void> {
  await player.clicks('点击任意区域开始');
  await player.sees('公 告');
  await player.clicks({ name: 'Button_close' });
}

/** Goes on from there to the player's last place. */
export async function arrives(player: Player): Promise<void> {
  await enterGame(player);
  // The first map only fetches the player's heroes and goods, and then sends him to his last place.
  const hasArrived = (start: number) => {
    const { $gameMap, $gameParty, $gamePlayer } = window.services.ObjectManager;
    const hasAll = $gameParty.allMembers().length > 1 && $gameParty.items().length > 0;
    return hasAll && $gameMap.mapId() !== start && !$gamePlayer.isTransferring();
  };
  await player.until(() => player.page.evaluate(hasArrived, placeIds.start));
}

export async function comesIn(player: Player): Promise<void> {
  await readsTheNews(player);
  await arrives(player);
  // Wait for the menu, or for a talk or a lesson. The menu's bars would lie over a screen that opens before them.
  const isTold = () => player.page.evaluate(() => window.GameDataManager.gameMessage.isBusy());
  await player.until(async () => (await hasMenu(player)) || (await isTold()) || (await lessonOf(player)));
}

export async function comesBack(player: Player): Promise<void> {
  await player.page.reload();
  await comesIn(player);
}
