import { beforeEach, expect, it, vi } from 'vitest';
import { TipsLayer } from '../../../app/popups/TipsLayer';
import { services } from '../../../services';
import { MapElem } from '../../campaign/MapElem';
import { WarState } from '../../control/states';
import { SRPGApp } from '../../SRPGApp';
import { newBattle, newCampaign } from '../../testing';
import { Script } from '../Script';
import { field } from './index';

const campaign = () => SRPGApp.history;
let battle: { scr: object | null; battle_state?: number; autorun_wait_frame?: number } | null;

/** Runs a command until it is done, and returns the number of calls. */
function run(code: number, fields: object = {}, afterEach: (call: number) => void = () => {}): number {
  const command = Object.assign(new field[code]!(), fields);
  for (let call = 1; call < 50; call++) {
    const remaining = command.HandleScript();
    afterEach(call);
    if (remaining === 0) return call;
  }
  return Number.POSITIVE_INFINITY;
}

beforeEach(() => {
  newCampaign();
  newBattle([{ id: 3, x: 5, y: 6 }]);
  battle = { scr: {} };
  Object.assign(services, { BattleControler: { sBattleCtrl: battle } });
});

it.each([
  [33, { delay1: 3, delay2: 2 }, 4, 6],
  [33, { delay1: -1, delay2: -7 }, 1, 1],
  [88, { barrier_id: 5, land_id: 3 }, 1, 1],
])('command %i with %o puts something on the field in call %i of %i', (code, fields, acts, calls) => {
  const standing: number[] = [];
  expect(run(code, { x: 2, y: 1, ...fields }, () => standing.push(campaign().elem_list.length))).toBe(calls);
  expect(standing.indexOf(1) + 1).toBe(acts);
  expect(campaign().elem_list[0]).toMatchObject({ xx: 2, yy: 1 });
});

it('a gate that opens leaves its ground behind where the rules say so, and nothing beyond the map', () => {
  const [gate, other] = [new MapElem(2, 1, 5), new MapElem(2, 1, 6)];
  campaign().elem_list = [gate, other];
  run(88, { x: 2, y: 1, set1: 1, land_id: 7 });
  expect(campaign().elem_list).toEqual([other]);
  expect(campaign().map_array![1]![2]).toBe(0);
  SRPGApp.modConst.SET_LAND_REMOVE_BARRIER = 1;
  run(88, { x: 2, y: 1, set1: 1, land_id: 7 });
  run(88, { x: 3, y: 1, set1: 1, land_id: 7 });
  run(88, { x: 40, y: 1, land_id: 7 });
  expect(campaign().map_array![1]).toEqual([0, 0, 7, ...new Array(9).fill(0)]);
});

it('a story has no field to change', () => {
  Object.assign(services, { BattleControler: { sBattleCtrl: null } });
  for (const code of [33, 88, 91, 92]) run(code, { delay1: 5, actor_id: 3 });
  expect(campaign().elem_list).toEqual([]);
});

it('opens the battle, and goes on when it is asked again', () => {
  expect(run(28)).toBe(2);
  expect(battle).toMatchObject({ battle_state: WarState.SHOW_BATTLE_START, autorun_wait_frame: 201 });
});

it('points at an area or a unit that is seen', () => {
  const tile = 144;
  run(91, { x1: 1, y1: 2, x2: 3, y2: 2 });
  const area = { x: tile, y: 2 * tile, width: 3 * tile, height: tile };
  expect(battle!.scr).toEqual({ rect_highlight: area, highlight_frame: 0, curPointActor: null });
  campaign().var2[3000] = 3;
  const [unit] = campaign().battleOwn;
  unit!.hide = 1;
  expect(run(92, { actor_id: -2 })).toBe(2);
  expect(battle!.scr).toMatchObject({ rect_highlight: area });
  unit!.hide = 0;
  run(92, { actor_id: -2 });
  expect(battle!.scr).toMatchObject({ curPointActor: unit, rect_highlight: { x: 5 * tile, y: 6 * tile, width: tile } });
});

it('changes the rounds and the weather', () => {
  campaign().SetExtraMaxRound(2);
  const rounds = [
    { set_type: 0, num: 10 },
    { set_type: 2, num: 3 },
    { set_type: 0, num: -5 },
    { set_type: 1, num: 4 },
    { set_type: 3, num: 4 },
  ].map((fields) => {
    run(93, fields);
    return campaign().GetMaxRound();
  });
  expect(rounds).toEqual([12, 9, 9, 13, 13]);
  run(86, { air_id: 2 });
  run(87, { cur_air: 3 });
  run(87, { cur_air: 300 });
  expect([campaign().air_type, campaign().cur_air]).toEqual([2, 3]);
});

it('the player looks at the field until he begins', () => {
  let begin = () => {};
  vi.spyOn(TipsLayer, 'getInstance').mockReturnValue({
    showDetermineDialog: (_text: string, pressed: () => void) => {
      begin = pressed;
    },
  } as never);
  const command = new field[125]!();
  expect(command.HandleScript()).toBeGreaterThan(0);
  expect(Script.updateWaitMode()).toBe(true);
  begin();
  expect([Script.updateWaitMode(), command.HandleScript()]).toEqual([false, 0]);
});

it.each([
  [400, { history_image_fight_id: 11, image_change_occu_id: -1 }],
  [401, { history_image_fight_id: 401, image_change_occu_id: -1 }],
  [5, { history_image_fight_id: 11, image_change_occu_id: 5 }],
  [-4, { history_image_fight_id: 11, image_change_occu_id: 0 }],
  [0, { history_image_fight_id: 77, image_change_occu_id: 0 }],
])('pictures %i of a unit', (image_fight_id, expected) => {
  const unit = campaign().actors[3]!;
  SRPGApp.trData.occupation_image_id[unit.occupation_id] = 77;
  for (const consume_image_fight_id of [0, 500]) {
    Object.assign(unit, { history_image_fight_id: 11, image_change_occu_id: -1, consume_image_fight_id });
    run(117, { actor_id1: 3, image_fight_id });
    expect(unit).toMatchObject(consume_image_fight_id ? { ...expected, history_image_fight_id: 11 } : expected);
  }
  for (const code of [53, 117]) run(code, { actor_id: 4000, actor_id1: 4000 });
});
