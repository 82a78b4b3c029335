/** Builds the rules of battles: effects, grounds, weather, areas and stages. */
import { GameDataManager } from '../../state/GameDataManager';
import { NO_EFFECT } from '../../state/ids';
import type { AreaRow, JobTerrainRow, Table } from '../../state/rows';
import { rowsOf } from '../../state/rowsOf';
import type { ChessData } from './ChessData';
import { readList } from './lists';
import type { HitType, Point, Seid } from './records';

type Part = Partial<ChessData>;
type Amp = string | null | undefined;

const byId = <Row, Record>(rows: readonly Row[], id: (row: Row) => number, record: (row: Row) => Record) =>
  Object.fromEntries(rows.map((row) => [id(row), record(row)])) as { [id: number]: Record };

const effects = (text: Amp) => {
  const seid = readList(text);
  return { seid, seid_num: seid.length };
};

export function buildEffects(): Part {
  const nothing: Seid = {
    seid: NO_EFFECT,
    sename: '',
    type: 0,
    special_effe: [],
    special_effe_num: 0,
    info: '无用',
    img: 1,
    traits: [],
  };
  const Init_seid = byId(
    rowsOf(GameDataManager.$dataSpecialEffect),
    ({ seid }) => seid,
    (row): Seid => {
      const special_effe = readList(row.Special_effect);
      return {
        seid: row.seid,
        sename: row.sename,
        type: row.type,
        special_effe,
        special_effe_num: special_effe.length,
        info: row.Info,
        img: row.img,
        traits: row.traits,
      };
    },
  );
  return { Init_seid: { [NO_EFFECT]: nothing, ...Init_seid } };
}

/** Number of values per group, by type of effect. The code that reads these types gives each value a name. */
const GROUPS: Readonly<Record<number, number>> = {
  101: 2,
  111: 2,
  112: 2,
  113: 2,
  114: 2,
  115: 2,
  121: 2,
  899: 2,
  953: 3,
};

/**
 * Number of values in a group. For types that are not listed, it is the number of values of the first effect of that
 * type.
 */
function groupOf(type: number, { Init_seid }: ChessData): number {
  const first = Object.values(Init_seid).find((effect) => effect?.type === type);
  return GROUPS[type] ?? Math.max(1, first?.special_effe_num ?? 1);
}

export function buildEffectRules(data: ChessData): Part {
  const sets = rowsOf(GameDataManager.$dic_suiteffect).map(({ seid, seid_num, effect_seid }) => {
    const brings = readList(effect_seid);
    return { seid, seid_num, effect_seid: brings, effect_seid_num: brings.length };
  });
  return {
    suiteffect: sets,
    suiteffect_num: sets.length,
    mSeidType: byId(
      rowsOf(GameDataManager.$mSeidType),
      ({ type }) => type,
      (row) => ({
        iTypeId: row.type,
        iClass: row.class,
        iAddIndex: row.add_pos,
        iAbilityType: row.power_five,
        // The list ends at its first empty entry.
        mSuperpose: readList(/^([^&]+&?)*/.exec(row.add_type)?.[0]),
        iEffNum: groupOf(row.type, data),
      }),
    ),
    buff: rowsOf(GameDataManager.$dic_buff).map((row) => ({
      buff_id: row.id,
      duration_round: row.round,
      recover_probability: row.probability,
      name: row.name,
    })),
    m_mDataBuff: byId(
      rowsOf(GameDataManager.$mDataBuff),
      ({ buff_id }) => buff_id,
      (row) => ({
        iId: row.buff_id,
        iImgId: row.img,
        iSeidId: row.seid,
        iPercent: row.prop_per,
        iReset: row.reset,
        iEffectType: row.effect_type,
        iDebuff: row.debuff,
        iRound: row.round,
        iIsPlay: row.is_play,
        iSound: row.sound,
        iIsRandom: row.is_random,
        strName: row.name,
        strAnima1: row.animation1,
        strAnima2: row.animation2,
      }),
    ),
  };
}

export function buildItemKinds(): Part {
  const itemType = rowsOf(GameDataManager.$dic_itemType);
  return { itemType, itemType_num: itemType.length };
}

/** Codes for areas that are not lists of points. In the tables, the coordinate of a single point represents them. */
const ATTACK_SHAPES: Readonly<Record<number, number>> = { 999: -1, 995: -5 };
const EFFECT_SHAPES: Readonly<Record<number, number>> = { 998: -2, 997: -3, 996: -4, 993: -6, 992: -8 };

function areas(table: Table<AreaRow> | null, shapes: Readonly<Record<number, number>>): HitType[] {
  const list: HitType[] = [];
  rowsOf(table).forEach(({ json }, index) => {
    if (!json) return;
    const pointlist: Point[] = JSON.parse(json);
    const shape = pointlist.length === 1 ? shapes[pointlist[0]!.x] : undefined;
    list[index] = { pointlist, length: shape ?? pointlist.length };
  });
  return list;
}

export const buildAreas = (): Part => ({
  hitArea: areas(GameDataManager.$dic_atk_se, ATTACK_SHAPES),
  effectArea: areas(GameDataManager.$dic_mp_se, EFFECT_SHAPES),
});

export const buildStages = (): Part => ({
  GkInfo: new Map(
    rowsOf(GameDataManager.$dic_gk).map((row) => [
      row.warid,
      {
        warId: row.warid,
        name: row.name,
        describe: row.describe,
        scenes: row.scenes,
        map: row.map,
        numberLimit: row.number_limit,
        gkLv: row.gk_lv,
        enemyLv: readList(row.enemy_lv),
        fixHid: row.fix_hid,
        avoidHid: row.avoid_hid,
        lessons: row.lessons ?? [],
      },
    ]),
  ),
});

/** The columns whose name is a positive number. */
const numbered = (row: object) =>
  Object.fromEntries(Object.entries(row).filter(([column]) => Number.parseInt(column, 10) > 0)) as {
    [column: number]: number;
  };

export function buildMatches(): Part {
  const jobpk: ChessData['jobpk'] = {};
  for (const row of rowsOf(GameDataManager.$dic_job_pk)) jobpk[row.ID] = { ...jobpk[row.ID], ...numbered(row) };
  const occupation_good_info: ChessData['occupation_good_info'] = {};
  // The first entry of this table never describes a job.
  for (const row of rowsOf(GameDataManager.$dic_jobItem?.slice(1) ?? []))
    occupation_good_info[row.id] = { ...occupation_good_info[row.id], ...numbered(row) };
  const kill_words: ChessData['kill_words'] = [];
  for (const row of rowsOf(GameDataManager.$dic_kill_txt)) kill_words[row.killid - 1] = [row[1], row[2], row[3]];
  return { jobpk, occupation_good_info, kill_words };
}

/** Types of skills for which the ground matters. */
const SKILL_KINDS = [0, 1, 2, 3, 4];

/** Builds a matrix by job and ground. The table has one row for each class of jobs except the last. */
function byJob({ occupation_num, occu_types }: ChessData, table: Table<JobTerrainRow> | null, grounds: number) {
  const matrix = Array.from({ length: occupation_num }, () => new Array<number>(grounds).fill(0));
  const rows = rowsOf(table);
  occu_types.slice(0, -1).forEach(({ occupation_start, cval }, index) => {
    for (const job of matrix.slice(occupation_start, occupation_start + cval))
      for (const ground of job.keys()) job[ground] = rows[index]?.[ground + 1] ?? 0;
  });
  return matrix;
}

export function buildGrounds(data: ChessData): Part {
  const lands = rowsOf(GameDataManager.$map_terrain).map((row) => {
    const effect = readList(row.effect);
    return {
      landform_id: row.mapid,
      landform_name: row.name,
      effect,
      effect_num: effect.length,
      type: row.type,
      ...effects(row.seid),
    };
  });
  return {
    lands,
    land_num: lands.length,
    occupation_land_info: byJob(data, GameDataManager.$dic_jobTerrain, lands.length),
    occupation_landmove_info: byJob(data, GameDataManager.$dic_jobWalk, lands.length),
    skill_land_info: SKILL_KINDS.map((kind) => lands.map(({ effect }) => (effect.includes(kind) ? 1 : 0))),
  };
}

export const buildSky = (): Part => ({
  weather: rowsOf(GameDataManager.$dic_weather).map((row) => ({
    weather_id: row.weatherid - 1,
    weather_name: row.name,
    img_id: row.imgid - 1,
    ...effects(row.seid),
  })),
  timeelem: rowsOf(GameDataManager.$dic_time).map((row) => ({
    timeid: row.timeid,
    time_name: row.name,
    imgid: row.imgid,
    type: row.type,
    ...effects(row.seid),
  })),
});

/**
 * Builds the experience for each level. The row of a level contains the points needed to reach it. The first level
 * needs none.
 */
export function buildLevels(): Part {
  const actorLevelExp: number[] = [];
  const actorLevelAllExp = [0];
  for (const { lv, exp } of rowsOf(GameDataManager.$dic_level_exp).slice(1)) {
    actorLevelExp[lv - 1] = exp;
    actorLevelAllExp[lv - 1] = (actorLevelAllExp[lv - 2] ?? 0) + exp;
  }
  return { actorLevelExp, actorLevelAllExp };
}
