/** Builds the heroes, jobs, skills and goods of the tactics mode. */
import { Common } from '../../app/util/Common';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import type { ActorRow, ClassRow, EquipRow, ItemRow } from '../../state/rows';
import { rowsOf } from '../../state/rowsOf';
import { SRPGApp } from '../SRPGApp';
import type { ChessData } from './ChessData';
import { GoodAttr } from './GoodAttr';
import { readList } from './lists';
import type { ActorAttr, OccupationAttr } from './records';
import { SkillAttr } from './SkillAttr';

type Part = Partial<ChessData>;

/** Number of the picture set in a name. For example, "Hero$12_3" refers to set 12. */
const pictureSet = (name: string) => Number.parseInt(name?.split('$')[1]?.split('_')[0] ?? '', 10) || 0;

function heroFrom(row: ActorRow): ActorAttr {
  const seid = readList(row.seid);
  return {
    actor_id: row.id - 1,
    actor_name: row.name,
    face_id: Number(row.faceName) - 1,
    image_id: 1,
    image_fight_id: pictureSet(row.battlerName),
    occupation_id: row.classId - 1,
    power: row.atk,
    defence: row.def,
    intellegence: row.ints,
    explosion: row.burst,
    fortune: row.fortune,
    hp: row.hp,
    mp: row.mp,
    level: row.level,
    weapon_id: row.weapon_id - 1,
    coat_id: row.coat_id - 1,
    assist_good_id: row.assist_id - 1,
    seid,
    seid_num: seid.length,
    rouse_word: row.kill,
    retreat_word: row.retreat,
    tujian_id: row.tujian_id,
    isCollected: SRPGApp.modConst.ENABLE_HANDBOOK_ACTOR === 1 ? row.isCollected : 0,
  };
}

/** Builds the heroes. A gap in the ids leaves an empty entry. */
export function buildHeroes(): Part {
  const actors: ActorAttr[] = [];
  const killword: number[] = [];
  for (const row of rowsOf(GameDataManager.$dataActors)) {
    actors[row.id - 1] = heroFrom(row);
    killword[row.id - 1] = row.killid - 1;
  }
  return { actors, killword };
}

function jobFrom(row: ClassRow, { Init_seid }: ChessData): OccupationAttr {
  const seid = readList(row.seid).filter((id) => {
    if (!Init_seid[id]) Common.log('未找到兵种特技: ', id);
    return Init_seid[id];
  });
  return {
    occupation_id: row.id - 1,
    occupation_name: row.name,
    attack_type_id: row.atkid - 1,
    view_type_id: row.shiye - 1,
    moveId: row.move,
    base_speed: row.spe,
    base_power: row.atk,
    base_defence: row.def,
    base_intellegence: row.ints,
    base_explosion: row.burst,
    base_fortune: row.fortune,
    base_hp: row.hp,
    base_mp: row.mp,
    seid,
    seid_num: seid.length,
    changejob_imgid: row.changejob_imgid,
    jobClassId: row.jobClassId,
    mOccupationType: null,
  };
}

export function buildJobs(data: ChessData): Part {
  const rows = rowsOf(GameDataManager.$dataClasses);
  const occupations = rows.map((row) => jobFrom(row, data));
  const occu_types = rowsOf(GameDataManager.$dic_job_class).map((row) => ({
    occupation_type_id: row.cid - 1,
    cval: row.cval,
    occupation_start: row.jobid - 1,
    atk_music: row.atk_music,
    job_type: row.job_type,
    atk_delay: row.atk_delay,
  }));
  for (const job of occupations)
    job.mOccupationType = occu_types.findLast((type) => type.occupation_type_id === job.jobClassId - 1) ?? null;
  return {
    occupations,
    occupation_num: rows.length,
    occupation_image_id: rows.map(({ imgid }) => imgid),
    occupation_skill_info: rows.map(({ learnings }) => {
      const levels: number[] = [];
      for (const { skillId, level } of learnings) levels[skillId - 1] = level;
      return levels;
    }),
    occu_types,
    occupation_type_num: occu_types.length,
  };
}

export function buildSkills(): Part {
  const skills = rowsOf(GameDataManager.$dataSkills).map(SkillAttr.from);
  return { skills, skill_num: skills.length };
}

function goodFrom(row: ItemRow | EquipRow): GoodAttr {
  const good = new GoodAttr();
  good.take(row);
  good.itemtype = row.Itemtype;
  good.good_id = row.id + row.Itemtype * 10_000;
  // Items have a column for their power. For equipment it is ignored, because it would be displayed as an attack value.
  good.power = ('ueid' in row && row.power) || row.atk || 0;
  for (const name of ['hp', 'mp', 'ints', 'def', 'burst', 'fortune'] as const) good[name] = row[name] || 0;
  good.fitlv = row.fitlv ?? good.fitlv;
  good.InitGoodsType();
  return good;
}

/** Builds the goods, but only on tactics servers. All consumables must be next to each other. */
export function buildGoods(): Part {
  if (Functions.isRPG()) return {};
  const { $dataItems, $dataWeapons, $dataArmors } = GameDataManager;
  const goods = [$dataItems, $dataWeapons, $dataArmors].flatMap((table) =>
    rowsOf<ItemRow | EquipRow>(table).map(goodFrom),
  );

  const mItitGoodsList: ChessData['mItitGoodsList'] = {};
  goods.forEach(({ is_consume, itid }, index) => {
    if (is_consume) return;
    mItitGoodsList[itid] ??= [];
    mItitGoodsList[itid].push(index);
  });

  const first = goods.findIndex(({ is_consume }) => is_consume);
  if (first >= 0) {
    SRPGApp.modConst.NEW_NONE_CONSUME_GOODS_NUM = first;
    SRPGApp.modConst.NEW_CONSUME_GOODS_NUM = goods.findLastIndex(({ is_consume }) => is_consume) - first + 1;
  }

  const plain = (type: number) =>
    goods.filter((good) => good.m_iGoodType === type && good.isGeneral()).map(({ good_id }) => good_id);
  const ptrDefWeapon = plain(GoodAttr.GOOD_TYPE_WEAPON);
  const ptrDefCoat = plain(GoodAttr.GOOD_TYPE_COAT);
  return {
    goods,
    good_num: goods.length,
    mItitGoodsList,
    m_iConsumeStart: first,
    ptrDefWeapon,
    iWeaponNum: ptrDefWeapon.length,
    ptrDefCoat,
    iCoatNum: ptrDefCoat.length,
  };
}
