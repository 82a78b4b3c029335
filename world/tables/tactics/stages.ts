/** Wars of the tactics mode: where they are fought, by whose script, and how strong the enemies are. */
import type { StageRow, Table } from '../../../src/state/rows';
import { table } from '../build';
import { placeIds, places } from '../places';

const at = placeIds;

/** The wars in order; the battlefield of each has the war's own number. */
const wars: readonly (readonly [place: number, name: string, text: string, limit: number])[] = [
  [at.turbanCamp, '夜袭黄巾营', '趁夜破张宝、张梁之营，断其粮草。', 6],
  [at.guangzong, '决战广宗', '张角据广宗作法，须近身破之。', 8],
  [at.bowang, '博望坡之战', '诱夏侯惇入谷，以火攻之。', 8],
  [at.changban, '长坂坡之战', '曹军铁骑将至，护百姓渡河。', 8],
  [at.redCliffs, '火烧赤壁', '东风已起，直取曹军水寨。', 10],
];

export const stageOf = (place: number): number => wars.findIndex(([where]) => where === place) + 1;

export const stages: Table<StageRow> = table(
  wars.map(([place, name, describe, limit], index) => {
    const level = places.find(({ id }) => id === place)!.level;
    const warid = index + 1;
    return {
      warid,
      name,
      scenes: `S_0${warid}`,
      map: warid,
      number_limit: limit,
      gk_lv: 2 as const,
      enemy_lv: `${Math.max(1, level - 2)}&${level + 4}`,
      star_limit: '',
      weather: '',
      week: '',
      reward: '',
      fix_hid: '',
      avoid_hid: '',
      wartype: 1,
      is_sweep: 1,
      number_battle: 0,
      war_name: name,
      describe,
    };
  }),
);
