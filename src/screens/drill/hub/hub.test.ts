import { beforeEach, expect, it } from 'vitest';
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { ViewController } from '../../../app/screens/ViewController';
import type { Component } from '../../../engine/component/Component';
import { advance } from '../../../engine/testing';
import type { Text } from '../../../engine/text/Text';
import { formatReceive } from '../../../net/formatReceive';
import { services } from '../../../services';
import { bagGame, byName, isOpen, open, pressOn, sent, toasts } from '../../bag/testing';
import '../../menu/guide/GameSwitch';
import { ManoeuvreDataBranchManage } from '../data/ManoeuvreDataBranchManage';
import { ManoeuvreDataManage } from '../data/ManoeuvreDataManage';
import type { ManoeuvreView } from './ManoeuvreView';
import './ManoeuvreView';

bagGame();

const HUB = 'ManoeuvreView';
const routes = () => sent.map(([route]) => route);
/** Plays a reply of the server. The data takes it over before the screens hear of it. */
const replies = (route: string, reply: object = {}) => {
  const whole = { state: 0, data: {}, ...reply };
  formatReceive(whole);
  MessageHelper.event(route, whole);
};
/** The hub's heading. Its buttons have a "title", too. */
const heading = () => hub().getChild<Text>('title')!.text;
/** Text of the count-down without its markup. */
const countDown = () => byName<Text>('studyCountDown').text.replace(/<.*?>/g, '');
const hub = () => (ViewController.getInstance().viewList.get(HUB) as ManoeuvreView).view as Component;
let opened: string[];

beforeEach(async () => {
  services.GameSwitch.getInstance().switchObj = { openManoeuvreFight: true };
  await open(HUB);
  opened = [];
  const views = ViewController.getInstance();
  views.openView = (...[id]) => void opened.push(id);
  return () => {
    // Removes the replacement, so that the class's own operation is called again.
    Reflect.deleteProperty(views, 'openView');
    views.closeView(HUB);
  };
});

it('fetches what the soldiers need before it shows them, and acts on its own questions only', async () => {
  for (const route of ['solider/getSoliderTrainingData', 'solider/getLegion', 'soliderFight/getSoliderMedicalData']) {
    replies(route);
  }
  expect([routes(), opened]).toEqual([[], []]);
  await pressOn('bkBtn');
  replies('solider/getSoliderTrainingData');
  replies('solider/getFlagState', { state: 3, data: '' });
  replies('solider/getLegion');
  replies('soliderFight/getSoliderMedicalData', { state: 1 });
  expect(routes()).toEqual([
    'solider/getSoliderTrainingData',
    'solider/getFlagState',
    'solider/getLegion',
    'soliderFight/getSoliderMedicalData',
  ]);
  expect(opened).toEqual(['ManoeuvreSoldierView']);

  await pressOn('bkBtn');
  replies('solider/getSoliderTrainingData', { state: 2, data: '稍后再试' });
  replies('solider/getFlagState');
  expect([toasts, opened.length]).toEqual([['稍后再试'], 1]);
  await pressOn('flagBtn');
  replies('solider/getFlagState');
  expect(opened.at(-1)).toBe('ManoeuvreFlagMakeView');
});

it('turns to the tasks, and asks for them', async () => {
  await pressOn('yyBtn');
  replies('solider/getSoliderTrainingData');
  expect([heading(), routes().at(-1)]).toEqual(['围田秋猎', 'solider/getSoliderTaskData']);
});

it('counts research down and asks once when it is done', () => {
  const research = { techTypeID: 5, techID: 3, amountTime: 10, remindTime: 0.5, techState: [] };
  formatReceive({ data: { techData: [research] } });
  const time = ManoeuvreDataBranchManage.getInstance().gameServerTime;
  advance(1000);
  expect(countDown()).toBe('正在研究科技:操练场,研究剩余倒计时:00:00:01');
  advance(3000);
  expect([routes(), countDown()]).toEqual([['tech/getTechData'], '监生摸鱼中']);
  expect(ManoeuvreDataBranchManage.getInstance().gameServerTime - time).toBe(4000);
  ViewController.getInstance().closeView(HUB);
  advance(2000);
  expect([isOpen(HUB), ManoeuvreDataBranchManage.getInstance().gameServerTime - time]).toEqual([false, 4000]);
});

it('makes up for the time in which no frames were drawn', () => {
  const research = { techTypeID: 5, techID: 3, amountTime: 9000, remindTime: 5000, techState: [] };
  const recruits = (soliderID: number, remindTime: number) => ({ soliderID, isTraning: true, remindTime });
  formatReceive({ soliderTraningData: [recruits(1, 9000), recruits(2, 60)], data: { techData: [research] } });
  const branch = ManoeuvreDataBranchManage.getInstance();
  const time = branch.gameServerTime;
  advance(1000);
  advance(3_600_000, 1);
  const { soldierTechData, _soliderTraningData } = ManoeuvreDataManage.getInstance();
  expect(soldierTechData[0]!.remindTime).toBe(5000 - 3601);
  expect(_soliderTraningData.map(({ remindTime }) => remindTime)).toEqual([9000 - 3601, 0]);
  expect(branch.gameServerTime - time).toBe(3_601_000);
});

it('hides the ladder until a story has opened it', async () => {
  ViewController.getInstance().closeView(HUB);
  services.GameSwitch.getInstance().switchObj = {};
  Reflect.deleteProperty(ViewController.getInstance(), 'openView');
  await open(HUB);
  expect([byName('dbBtn').visible, heading()]).toEqual([false, '国监太算']);
});
