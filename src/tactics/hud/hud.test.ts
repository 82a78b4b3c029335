/** Tests the texts and buttons of the HUD, in a battle that doesn't move on. */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { rectOnStage } from '../../app/guide/Beacon';
import { TipsLayer } from '../../app/popups/TipsLayer';
import { loadItem } from '../../app/resources/addresses';
import { stage } from '../../engine/display/stage';
import { setItem } from '../../engine/host/storage';
import { sound } from '../../engine/sound';
import { advance, press, useTestClock } from '../../engine/testing';
import { HttpHelper } from '../../net/transport/HttpHelper';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { Chess } from '../Chess';
import { BattleAI } from '../combat/BattleAI';
import { BattleControler } from '../control/BattleControler';
import { WarState } from '../control/states';
import { LessonSigns } from '../lesson/LessonSigns';
import { preferences } from '../preferences';
import { SRPGApp } from '../SRPGApp';
import { ScriptHandler } from '../script/ScriptHandler';
import { newBattle, newCampaign, unseenField } from '../testing';
import type { HistoryActor } from '../unit/HistoryActor';
import { NewSBattleMenuController } from './NewSBattleMenuController';

const SIDES = [
  [
    { id: 0, x: 2, y: 5, level: 30 },
    { id: 1, x: 2, y: 7, level: 30 },
  ],
  [],
  [{ id: 2, x: 5, y: 5 }],
];
const NOTHING_DONE = { attack: 0, auto: [] as boolean[] };

let restore: () => void;
let battle: BattleControler;
let hud: NewSBattleMenuController;
let own: HistoryActor;
let ally: HistoryActor;
let enemy: HistoryActor;
let told: unknown[];
let asked: typeof NOTHING_DONE;
let bag: Record<number, number>;

const layer = () => hud['_battleMenuLayer'];
const shown = () => layer()._battleMenuNode;
/** Selects a unit in the same way as a tap on it. */
const select = (unit: HistoryActor) => {
  SRPGApp.history.cur_actor = unit;
  battle.battle_state = WarState.SHOW_ATTACK_REGION;
  hud.showActorButton(unit);
};

beforeEach(() => {
  restore = useTestClock();
  Chess.getInstance();
  newCampaign();
  const { battleOwn, battleEnemy } = newBattle(...SIDES);
  [own, ally, enemy] = [...battleOwn, ...battleEnemy] as [HistoryActor, HistoryActor, HistoryActor];
  for (const unit of [own, ally, enemy]) unit.action_finished = 0;

  const skills = GameDataManager.$dataSkills.filter((row) => row && row.mpCost > 0).slice(0, 5);
  bag = { 1: 3 };
  Object.assign(ObjectManager, {
    $gameParty: {
      members: () => [{ actorId: () => own.actor_id + 1, skills: () => skills }],
      items: () => [0, 1, 2, 3].map((occasion) => ({ ...GameDataManager.$dataItems[1], id: occasion + 1, occasion })),
      numItems: ({ id }: { id: number }) => bag[id] ?? 0,
      onBattleEnd: () => {},
    },
  });
  Object.assign(services, { ScriptHandler, TADataManager: { trackPage: () => {} } });
  vi.spyOn(ScriptHandler.prototype, 'LoadSFile').mockImplementation((_, loaded) => loaded([] as never));
  told = [];
  vi.spyOn(TipsLayer.getInstance(), 'displayTips').mockImplementation((words) => void told.push(words));

  battle = new BattleControler();
  battle.onInit();
  battle.ai = new BattleAI();
  battle.scr = unseenField(battle);
  battle.battle_state = WarState.WAIT_COMMAND;
  SRPGApp.history.curActionSide = 0;
  asked = { attack: 0, auto: [] };
  hud = NewSBattleMenuController.getInstance();
  const attack = () => void asked.attack++;
  hud.init(battle, attack, (isAuto) => {
    asked.auto.push(isAuto);
    BattleControler.tuoGuan = isAuto;
  });
});
afterEach(() => {
  hud.remove();
  battle.onDestroy();
  BattleControler.tuoGuan = BattleControler.auto_running = false;
  restore();
  vi.restoreAllMocks();
});

describe('what is seen', () => {
  const seen = () => {
    const { signs, ActorLayerBg: bar } = shown();
    return [signs.Button_RoundEnd, signs.Button_setting, bar, signs.tips_text].map(({ visible }) => visible);
  };

  it('follows the battle: nothing at its beginning, orders, commands for a unit, the switch alone', () => {
    battle.battle_state = WarState.INIT;
    hud.showLeftButton();
    expect(seen()).toEqual([false, false, false, false]);
    battle.battle_state = WarState.WAIT_COMMAND;
    hud.showLeftButton();
    expect(seen()).toEqual([true, true, false, false]);
    select(own);
    expect([seen(), shown().signs.tips.text, shown().ActorLayerBg.Button_daiji.visible]).toEqual([
      [false, true, true, true],
      '移动',
      true,
    ]);
    battle.isMoveEnd = true;
    hud.showActorButton(own);
    expect(shown().signs.tips.text).toBe('攻击');
    hud.showActorButton(enemy);
    expect([seen(), shown().ActorLayerBg.Button_Attack.visible]).toEqual([[false, true, true, false], false]);
    hud.onlyAutoButton();
    const { Button_autoBattle } = shown().signs;
    expect(seen()).toEqual([false, false, false, false]);
    expect([Button_autoBattle.visible, Button_autoBattle.selected]).toEqual([true, true]);
  });

  it('tells who the unit is and what its states change', () => {
    Object.assign(ally, { actor_name: '黄巾兵12', state_power: 1, state_defence: -1, state_poison: 1 });
    ally.SetCurHp(1);
    select(ally);
    const { ActorLayerBg: bar } = shown();
    const maximum = ally.getTotalHpOrMp(6);
    expect([bar.Text_Actor.text, bar.Text_LV.text, bar.Text_number_hp.text]).toEqual([
      '黄巾兵',
      '等级.30',
      `1/${maximum}`,
    ]);
    press(bar.Button_Actor);
    const signs = bar.popups.List_fight.cells.map((cell) => cell.Text_number_hp_Symbol);
    expect(signs.slice(0, 3).map(({ text, color }) => [text, color])).toEqual([
      ['+', '#30dd10'],
      ['+', '#30dd10'],
      ['-', '#ff2d05'],
    ]);
    expect(signs.at(-1)!.visible).toBe(false);
    // The list of states is redrawn when a state has ended.
    expect(bar.List_status.array).toHaveLength(3);
    ally.state_poison = 0;
    hud.showActorButton(ally);
    expect(bar.List_status.array).toHaveLength(2);
  });

  it('shows a unit without mana or a known job with an empty bar and no word', () => {
    const most = own.getTotalHpOrMp.bind(own);
    vi.spyOn(own, 'getTotalHpOrMp').mockImplementation((ability) => (ability === 7 ? 0 : most(ability)));
    own.occupation_id = 998;
    own.SetCurMp(0);
    select(own);
    const { ProgressBar_mp, Text_Class } = shown().ActorLayerBg;
    expect([ProgressBar_mp.value, ProgressBar_mp.title.text, Text_Class.text]).toEqual([0, '0/0', '']);
  });

  it('shows the gear of a hero where the campaign has no table of goods, as in a realm in the map mode', () => {
    vi.spyOn(SRPGApp.trData, 'goodWithId').mockReturnValue(null);
    own.weapon.init(10_001);
    select(own);
    press(shown().ActorLayerBg.Button_Actor);
    const [weapon, coat] = shown().ActorLayerBg.popups.slots.map(({ picture }) => picture.skin);
    expect([weapon, coat]).toEqual([loadItem(GameDataManager.$dataWeapons[1]!.imageid), own.getHeroEquipImage(1)]);
  });

  it('opens one window of the unit at a time, and explains effects that may be gone', () => {
    own.state_poison = 1;
    select(own);
    const { popups, Button_Actor, Button_skill } = shown().ActorLayerBg;
    const open = () => [popups.image_bg1.visible, popups.image_bg3.visible, popups.skill_detail.visible];
    press(Button_skill);
    layer().onSelectStatue(0);
    expect([open(), popups.Text_name.text]).toEqual([[false, true, true], '中毒']);
    layer().onSelectStatue(7);
    expect([open(), layer().StatueSelectId]).toEqual([[false, true, true], 0]);
    press(Button_Actor);
    expect(open()).toEqual([true, false, false]);
    hud.closeSomeLayer();
    expect(open()).toEqual([false, false, false]);
  });

  it('announces turns for a moment, also when the bar has gone meanwhile', () => {
    hud.showBattleTurn(3, 1);
    expect([shown().RoundLayer.round.text, shown().RoundLayer.ownRound.visible]).toEqual(['第3回合', true]);
    advance(500);
    hud.showBattleTurn(3, 2);
    expect(shown().RoundLayer.battleRound.visible).toBe(true);
    advance(850);
    expect(shown().RoundLayer.visible).toBe(false);
    hud.showBattleInfoWithTime();
    hud.remove();
    advance(3000);
    expect([NewSBattleMenuController.isRemoved(), stage.contains(layer())]).toEqual([false, false]);
  });

  it.each([
    ['胜\n一\n\n败\n\n多', '胜\n一', '败'],
    ['胜', '胜', ''],
  ])('tells the ends of the battle: %j', (words, victory, defeat) => {
    hud.updateBattlegroundInfo(words);
    hud.showBattleInfo();
    const { Text_successInfo, Text_failInfo } = shown().BattleInfoLayer;
    expect([Text_successInfo.text, Text_failInfo.text]).toEqual([victory, defeat]);
  });

  it('tells of the ground only while the player looks around', () => {
    hud.showLandInfo(1, 1);
    hud.showLeftButton();
    expect(shown().signs.Panel_Map_Info.visible).toBe(true);
    battle.battle_state = WarState.RUN_SCRIPT;
    hud.showLeftButton();
    expect(shown().signs.Panel_Map_Info.visible).toBe(false);
  });

  it('folds the small map out of sight, and its tab lies free', () => {
    const { miniMap_frame, minMapButton } = shown().signs;
    miniMap_frame.setSize(400, 300);
    miniMap_frame.scale(1.5);
    layer().isMiniMapShow = true;
    press(miniMap_frame);
    advance(1000);
    expect(miniMap_frame.localToStage().x).toBeGreaterThanOrEqual(stage.width);
    expect(minMapButton.visible).toBe(true);
  });

  const [GREEN, BLUE, BLACK] = ['#00ff00', '#0000ff', '#000000'];
  const marks = () =>
    layer().actorSprite!.graphics.commands.flatMap((command) =>
      command.kind === 'rect' ? [[command.x, command.y, command.width, command.paint.fill]] : [],
    );

  it('marks everybody on the field in the small map, and whoever has acted in black', () => {
    hud.paintActor();
    hud.updateMinMap(0);
    ally.hide = 1;
    own.action_finished = ally.action_finished = 1;
    hud.paintActor();
    expect(marks()).toEqual([
      [24, 60, 12, GREEN],
      [25, 61, 11, BLACK],
      [25, 85, 11, BLACK],
      [60, 60, 12, BLUE],
    ]);
  });

  it('marks the enemies in their colour again when the player may act', () => {
    hud.updateMinMap(0);
    enemy.action_finished = 1;
    battle.RoundStartOwn();
    battle.battle_state = WarState.SHOW_START_OWN;
    battle.Ontimer();
    expect(marks().map((mark) => mark[3])).toEqual([GREEN, GREEN, BLUE]);
  });
});

describe('orders', () => {
  it.each([
    ['while something is played', WarState.RUN_SCRIPT, 0],
    ['in the turn of the enemy', WarState.WAIT_COMMAND, 2],
  ])('do nothing %s', (_, state, side) => {
    battle.battle_state = state;
    SRPGApp.history.curActionSide = side;
    press(shown().signs.Button_RoundEnd);
    press(shown().signs.Button_autoBattle);
    expect([own.action_finished, SRPGApp.history.curActionSide]).toEqual([0, side]);
    expect([told, asked.auto, shown().signs.Button_autoBattle.selected]).toEqual([
      ['处于无操作状态时方可托管！'],
      [],
      false,
    ]);
  });

  it('end the turn of everybody who has not acted', () => {
    ally.action_finished = 1;
    const finished = vi.spyOn(battle, 'SetActionfinish');
    press(shown().signs.Button_RoundEnd);
    expect([finished.mock.calls, SRPGApp.history.curActionSide]).toEqual([[[own]], 1]);
  });

  it('let the battle play itself, and take it back at any time', () => {
    press(shown().signs.Button_autoBattle);
    battle.battle_state = WarState.DO_ACTION;
    press(shown().signs.Button_autoBattle);
    expect([asked.auto, told]).toEqual([[true, false], []]);
    // While the computer plays this unit, the player can't give it commands.
    BattleControler.auto_running = true;
    select(own);
    expect(shown().ActorLayerBg.Button_Strategy.visible).toBe(false);

    // The battle has switched off automatic play itself. Pressing the button once switches it on again.
    battle.battle_state = WarState.WAIT_COMMAND;
    press(shown().signs.Button_autoBattle);
    BattleControler.tuoGuan = false;
    hud.showLeftButton();
    press(shown().signs.Button_autoBattle);
    expect(asked.auto).toEqual([true, false, true, true]);
  });

  it('settle a flight once, as lost', () => {
    const branches: number[] = [];
    Object.assign(ObjectManager, {
      $gameTroop: { onBattleEnd: () => {} },
      $gameMap: { _interpreter: { setBranch: (branch: number) => branches.push(branch) } },
    });
    const settled = vi.fn();
    Object.assign(services, { BattleManager: { processDefeatzhanqi: settled } });
    press(shown().signs.Button_escape);
    press(shown().signs.Button_escape);
    expect([settled.mock.calls.length, branches, battle.script_handler.isEnd]).toEqual([1, [2], true]);
  });
});

describe('commands', () => {
  it('are refused to a unit that has acted', () => {
    own.action_finished = 1;
    select(own);
    const { Button_Strategy, Button_prop, Button_daiji } = shown().ActorLayerBg;
    for (const button of [Button_Strategy, Button_prop, Button_daiji]) press(button);
    expect([told, shown().SkillAndGoodLayer.visible]).toEqual([new Array(3).fill('行动结束！'), false]);
  });

  it('use a skill that the mana just pays, from where the unit stands', () => {
    select(own);
    hud.clickStrategy();
    const { List_1, Button_click, Text_value } = shown().SkillAndGoodLayer;
    expect([List_1.array.length, List_1.cells.map(({ selected }) => selected)]).toEqual([
      5,
      [true, false, false, false, false],
    ]);
    const chosen = vi.spyOn(battle, 'SelectSkill').mockImplementation(() => {});
    const cost = layer().skillListArr[0]!.mpCost;
    expect(Text_value.text).toBe(`消耗：${cost}`);
    own.SetCurMp(cost - 1);
    press(Button_click);
    expect([told, chosen.mock.calls.length, battle.isMoveEnd]).toEqual([['MP不足！'], 0, false]);
    own.SetCurMp(cost);
    press(Button_click);
    expect(chosen).toHaveBeenCalledTimes(1);
    expect(battle.isMoveEnd).toBe(true);
    expect(battle.last_x).toBe(2);
    expect(battle.last_y).toBe(5);
    expect(shown().SkillAndGoodLayer.visible).toBe(false);
  });

  it('offer a lent hero what his job has taught him', () => {
    select(ally);
    expect(layer().skillListArr.map(({ id }) => ally.skill_level[id - 1])).toContain(1);
    expect(layer().skillListArr.every(({ id }) => ally.skill_level[id - 1])).toBe(true);
  });

  it('leave a sealed unit its walk', () => {
    own.state_stun = 1;
    select(own);
    hud.clickStrategy();
    press(shown().SkillAndGoodLayer.Button_click);
    expect([told, battle.isMoveEnd, shown().SkillAndGoodLayer.visible]).toEqual([['禁咒'], false, true]);
  });

  it('offer the things for battles as they are now, and keep the tile where a walk began', () => {
    select(own);
    hud.clickProp();
    bag = { 1: 2, 2: 7 };
    layer().onSelectGood(1);
    hud.clickProp();
    const { Text_attr, Button_click1 } = shown().SkillAndGoodLayer;
    expect([layer().goodListArr.map(({ count }) => count), Text_attr.text]).toEqual([[2, 7], '2']);
    Object.assign(battle, { isMoveEnd: true, last_x: 1, last_y: 1 });
    const chosen = vi.spyOn(battle, 'SelectGood').mockImplementation(() => {});
    press(Button_click1);
    expect([chosen.mock.calls[0]![0]!.good_id, battle.last_x]).toEqual([1, 1]);
  });

  it('lead a new player out of a list that his lesson does not need', () => {
    const lesson = { title: '', words: '', hero: own.actor_id + 1, tile: [3, 5] };
    vi.spyOn(SRPGApp.trData.GkInfo, 'get').mockReturnValue({ lessons: [lesson] } as never);
    Object.assign(GameDataManager, { gameMessage: { isBusy: () => false } });
    const signs = layer().children.find((child) => child instanceof LessonSigns)!;
    const points = vi.spyOn(signs, 'pointAt' as never);
    const { Button_SkillClose, Button_GoodClose } = shown().SkillAndGoodLayer;
    select(own);
    hud.clickStrategy();
    signs.onUpdate();
    expect(points).toHaveBeenLastCalledWith(rectOnStage(Button_SkillClose));
    hud.clickProp();
    signs.onUpdate();
    expect(points).toHaveBeenLastCalledWith(rectOnStage(Button_GoodClose));
  });

  it('offer no second thing while the server has not booked the first', () => {
    select(own);
    hud.clickProp();
    vi.spyOn(HttpHelper, 'isServerAway').mockReturnValueOnce(true);
    press(shown().SkillAndGoodLayer.Button_click1);
    expect([told, battle.curGood]).toEqual([['网络异常，请稍后再用'], null]);
  });
});

it('shows the small map as the player wants it, also on the next field', () => {
  press(shown().signs.Button_setting);
  layer().isMiniMapShow = true;
  const { CheckBox_install_4: smallMap } = shown().BattleInfoLayer;
  press(smallMap);
  expect([layer().isMiniMapShow, preferences.smallMap.isOn]).toEqual([false, false]);
  press(smallMap);
  expect([layer().isMiniMapShow, preferences.smallMap.isOn]).toEqual([true, true]);
});

it('switches music and sounds from where they stand', () => {
  setItem('bgmVolume', '0.4');
  setItem('bgsVolume', '0');
  press(shown().signs.Button_setting);
  const { CheckBox_install_1: music, CheckBox_install_2: sounds } = shown().BattleInfoLayer;
  expect(music.selected).toBe(true);
  expect(sound.musicVolume).toBe(0.4);
  expect(sounds.selected).toBe(false);
  expect(sound.soundMuted).toBe(true);
  press(music);
  press(sounds);
  expect([sound.musicMuted, sound.soundMuted]).toEqual([true, false]);
  press(music);
  expect([sound.musicVolume, sound.musicMuted]).toEqual([1, false]);
});
