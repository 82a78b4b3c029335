/** The first steps of every journey: from the first picture into the game. */
import type { Player } from './Player';

/** Goes to the log-in form, on a browser without an earlier visit. */
export async function findForm(player: Player): Promise<void> {
  await player.clicks('点击任意区域开始');
  await player.clicks('接 受');
  await player.sees('注册/登录');
}

export async function signIn(player: Player, phone: string, code = '123456'): Promise<void> {
  await player.types(phone, { name: 'telNumber' });
  await player.types(code, { name: 'codeNumber' });
  await player.clicks('注册/登录');
}

/** Goes from the list of servers past the announcements to the map. For a new player that list opens by itself. */
export async function enterAsNew(player: Player, server = '桃园结义', group = '九州行记'): Promise<void> {
  await player.sees('服务器列表');
  await player.clicks(group);
  await player.clicks(server);
  await player.sees('公 告');
  await player.clicks({ name: 'Button_close' });
  await enterGame(player);
}

export async function enterGame(player: Player): Promise<void> {
  await player.clicks('进入游戏');
  // The map of an earlier player may still lie beneath the start screen.
  await player.seesNo({ kind: 'StartLayer' });
  await player.seesNo({ kind: 'InterludeLayer' });
  await player.sees({ kind: 'Scene_Map' });
}
