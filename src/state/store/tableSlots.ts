/** Where each data table comes from: the download, its key there, and the name of its file. */
import type { GameData } from './GameData';

/** The tables of the four downloads. */
const DOWNLOADS = [
  ['$dataActors', '$dataArmors', '$dataClasses', '$dataSkills', '$dataItems', '$dataEnemies'],
  [
    '$dataWeapons',
    '$dataTroops',
    '$dataCities',
    '$dataSpecialEffect',
    '$dataAnimations',
    '$dataStates',
    '$dataTilesets',
    '$dataCommonEvents',
    '$dataSystem',
  ],
  [
    '$gameFormations',
    '$dataMapInfos',
    '$dataPassiveskill',
    '$dataCircleMissionNPC',
    '$questions',
    '$zhenrong',
    '$pinjie',
    '$gongshi',
    '$gameConfig',
    '$gameSpine',
    '$hideEvent',
    '$zhuangYuanFiled',
    '$zhuangYuanTree',
    '$zhuangYuanFiledData',
    '$training',
    '$String',
    '$pveBossControl',
    '$dataGifts',
    '$zhuangYuanLevelUpControl',
    '$zhuangYuanChaYi',
    '$qianghua',
    '$fixeffect',
    '$randomeffect',
    '$MapShopControl',
    '$anniu',
    '$anNiuZuoBiao',
    '$ChineseString',
    '$guanzhiwen',
    '$guanzhiwu',
    '$qualityUp',
    '$mapConfig',
    '$suiteffect',
    '$pifu',
  ],
  [
    '$constData',
    '$dic_atk_se',
    '$dic_gk',
    '$dic_grade',
    '$dic_itemType',
    '$dic_job_class',
    '$dic_job_pk',
    '$dic_jobItem',
    '$dic_jobSkill',
    '$dic_jobTerrain',
    '$dic_jobWalk',
    '$dic_kill_txt',
    '$dic_mp_se',
    '$dic_suiteffect',
    '$dic_time',
    '$dic_weather',
    '$map_terrain',
    '$dic_buff',
    '$dic_level_exp',
    '$strings',
    '$mSeidType',
    '$mDataBuff',
    '$soldierbuilding',
    '$soliderclasses',
    '$solider',
    '$soldierskill',
    '$mission03Soldier',
    '$smelt',
    '$smeltshop',
    '$tech01archer',
    '$tech02infantry',
    '$tech03cavalry',
    '$tech04apparatus',
    '$tech05interior',
    '$itemchange',
    '$exchange',
    '$grail',
    '$grailbreakthroughcost',
    '$grailpoint',
    '$graileffect',
    '$grailcost',
    '$flag',
    '$flagapper',
    '$flagbegin',
    '$flagcost',
    '$flageffect',
    '$flagquality',
    '$techquicken',
    '$soldiersundry',
    '$matchgift',
    '$matchcost',
    '$matchitemcost',
    '$qualitycontrol',
    '$seniorfruit',
    '$warlordexpget',
    '$warlord',
    '$warlordcost',
    '$jiacheng',
    '$carnival',
  ],
] as const satisfies (keyof typeof GameData)[][];

export type TableName = (typeof DOWNLOADS)[number][number];

/** Keys that differ from the name of the slot. */
const KEYS: Partial<Record<TableName, string>> = {
  $dataActors: 'Actors',
  $dataArmors: 'Armors',
  $dataClasses: 'Classes',
  $dataSkills: 'Skills',
  $dataItems: 'Items',
  $dataEnemies: 'Enemies',
  $dataWeapons: 'Weapons',
  $dataTroops: 'Troops',
  $dataCities: 'Cities',
  $dataSpecialEffect: 'Specialeffects',
  $dataAnimations: 'Animations',
  $dataStates: 'States',
  $dataTilesets: 'Tilesets',
  $dataCommonEvents: 'CommonEvents',
  $dataSystem: 'System',
  $gameFormations: 'Formations',
  $dataMapInfos: 'MapInfos',
  $dataPassiveskill: 'Passiveskill',
  $questions: 'Questions',
  $zhenrong: 'zhenrongjiesuo',
  $gameConfig: 'GameConfig',
  $gameSpine: 'spine',
  $zhuangYuanFiled: 'ZhuangYuanFiled',
  $zhuangYuanTree: 'ZhuangYuanTree',
  $zhuangYuanFiledData: 'FiledData',
  $training: 'Training',
  $dataGifts: 'gift',
  $zhuangYuanLevelUpControl: 'ZhuangYuanLevelUpControl',
  $zhuangYuanChaYi: 'zhuangyuanchayi',
  $smelt: 'smeltData',
  $smeltshop: 'smeltShopData',
};

/** File names that differ from the key. */
const FILES: Partial<Record<TableName, string>> = {
  $dataCircleMissionNPC: 'CircleMissions',
  $anNiuZuoBiao: 'anniuzuobiao',
  $constData: 'const',
  $mSeidType: 'net_seid_add',
  $mDataBuff: 'net_buff',
  $smelt: 'smelt',
  $smeltshop: 'smeltshop',
};

/** Tables whose files are loaded only in tactics mode. */
const TACTICS = new Set<TableName>(['$qualityUp', '$constData', '$map_terrain', '$mSeidType', '$mDataBuff']);
const isTactics = (name: TableName) => TACTICS.has(name) || name.startsWith('$dic_');

export interface TableSlot {
  name: TableName;
  /** Number of the download, counted from 1. */
  download: number;
  key: string;
  file: string;
  tactics: boolean;
}

export const tableSlots: readonly TableSlot[] = DOWNLOADS.flatMap((names, index) =>
  names.map((name) => {
    const key = KEYS[name] ?? name.slice(1);
    return { name, download: index + 1, key, file: FILES[name] ?? key, tactics: isTactics(name) };
  }),
);
