import { expect, it } from 'vitest';
import { gameServer } from './player/gameServer';
import { enterAsNew, enterGame, findForm, signIn } from './player/signIn';

const server = gameServer();

const AGREE = { name: 'CheckBox_install_1' };

it('takes a new player from the logo to the map, and knows them when they come back', async () => {
  const player = await server.visit();
  await findForm(player);
  await player.keeps('login-form');
  await signIn(player, '13800000001');
  await player.sees('请同意用户隐私协议');
  await player.seesNo('请同意用户隐私协议');
  await player.clicks(AGREE);
  await signIn(player, '13800000001', '12');
  await player.sees('验证码应为六位数字');
  await player.keeps('login-wrong-code');
  await player.seesNo('验证码应为六位数字');
  await signIn(player, '13800000001');
  await player.sees('服务器列表');
  await player.keeps('login-servers');
  await enterAsNew(player);
  await player.keeps('login-map');

  await player.page.reload();
  await player.clicks('点击任意区域开始');
  await player.sees('公 告');
  await player.clicks({ name: 'Button_close' });
  await player.sees('桃园结义');
  await enterGame(player);
});

it('waits for a server that is away and goes on when it is back', async () => {
  const player = await server.visit();
  await findForm(player);
  await player.clicks(AGREE);
  await server.stop();
  await signIn(player, '13800000002');
  await player.sees('网络异常，正在尝试第1次重连');
  await player.keeps('login-server-away');
  await server.restart();
  await player.sees('服务器列表');
});

it('leaves nothing of one player to the next on the same machine', async () => {
  const player = await server.visit();
  const openPage = () => player.page.evaluate(() => window.services.PlayerInfoController.getInstance().TouchUesrIcon());
  await findForm(player);
  await player.clicks(AGREE);
  await signIn(player, '13800000003');
  await enterAsNew(player);
  await openPage();
  const first = await player.sees({ name: 'Text_name' });
  await player.clicks('系统设置');
  await player.clicks('切换账号');
  await player.clicks('点击任意区域开始');
  await player.clicks(AGREE);
  await signIn(player, '13800000004');
  await enterAsNew(player);
  await openPage();
  const second = await player.sees({ name: 'Text_name' });
  expect(second.text).toMatch(/./);
  expect(second.text).not.toBe(first.text);
  await player.seesNo(first.text);
});
