/** The sample world for the server: every data table by its slot, and the four downloads. */
import type { GameData } from '../src/state/store/GameData';
import { type TableName, tableSlots } from '../src/state/store/tableSlots';
import { commonEvents } from './maps/events/commonEvents';
import { withSources } from './offers/sources';
import { advice } from './tables/advice';
import { animations } from './tables/battle/animations';
import { enemies } from './tables/battle/enemies';
import { formations, savedFormations } from './tables/battle/formations';
import { skills } from './tables/battle/skills';
import { states } from './tables/battle/states';
import { cities, troops } from './tables/battle/troops';
import { table } from './tables/build';
import { configuration } from './tables/config';
import { descriptions, interfaceTexts, tacticsDescriptions, tacticsTexts } from './tables/descriptions';
import { gearExchanges, itemChanges, smelting, smeltShop, strengthening, suits } from './tables/equipment/costs';
import { fixedEffects, randomEffects } from './tables/equipment/effects';
import { armors, weapons } from './tables/equipment/gear';
import * as drill from './tables/features/drill/index';
import * as grail from './tables/features/grail';
import * as manor from './tables/features/manor';
import * as pass from './tables/features/pass';
import * as shops from './tables/features/shops';
import { formulas } from './tables/formulas';
import { actors } from './tables/heroes/actors';
import { classes } from './tables/heroes/classes';
import { deadlyWords } from './tables/heroes/cries';
import { specialEffects } from './tables/heroes/effects';
import * as growth from './tables/heroes/growth';
import { skins } from './tables/heroes/skins';
import { items } from './tables/items/items';
import { goodsKinds } from './tables/kinds';
import * as maps from './tables/maps';
import { questions } from './tables/quiz';
import { system } from './tables/system';
import { attackAreas, skillAreas } from './tables/tactics/areas';
import { sets, tacticsEffects } from './tables/tactics/effects';
import { terrains } from './tables/tactics/ground';
import {
  tacticsActors,
  tacticsClasses,
  tacticsEnemies,
  tacticsGear,
  tacticsItems,
  tacticsSoldiers,
} from './tables/tactics/scale';
import { tacticsSkills } from './tables/tactics/skills';
import { commonSoldiers } from './tables/tactics/soldiers';
import { stages } from './tables/tactics/stages';
import * as tactics from './tables/tactics/tables';
import { inWarWords } from './tables/tactics/words';
import { tilesets } from './tables/tilesets';

export * as offers from './offers';
export { language } from './texts/language';
export { bannedWords } from './texts/shield';

export type Tables = { [Name in TableName]: (typeof GameData)[Name] };

/** A table that must exist, but that no code reads. */
const unread = table<unknown>([]);

const mapMode: Tables = {
  $dataSystem: system,
  $gameConfig: configuration(false),
  $gongshi: formulas,
  $ChineseString: interfaceTexts,
  $String: descriptions,

  $dataTilesets: tilesets,
  $dataCommonEvents: commonEvents,
  $dataCities: cities,
  $mapConfig: maps.mapLinks,
  $gameSpine: maps.skeletons,
  $hideEvent: maps.hiddenEvents,
  $anniu: advice,
  $anNiuZuoBiao: maps.teleports,
  $pveBossControl: maps.bosses,
  $dataCircleMissionNPC: maps.errandGivers,
  $questions: questions,

  $dataSkills: skills,
  $dataStates: states,
  $dataAnimations: animations,
  $dataEnemies: enemies,
  $dataTroops: troops,
  $gameFormations: formations,
  $zhenrong: savedFormations,

  $dataActors: [...actors, ...commonSoldiers],
  $dataClasses: classes,
  $dataItems: withSources(items, 'map'),
  $dataWeapons: weapons,
  $dataArmors: armors,
  $dataSpecialEffect: specialEffects,
  $fixeffect: fixedEffects,
  $randomeffect: randomEffects,
  $suiteffect: suits,
  $pifu: skins,
  $pinjie: growth.grades,
  $qualityUp: growth.qualityPrices,
  $qualitycontrol: growth.qualityBreaks,
  $seniorfruit: growth.seniorFruits,
  $guanzhiwen: growth.civilPosts,
  $guanzhiwu: growth.militaryPosts,
  $dic_level_exp: growth.levelExperience,
  $qianghua: strengthening,
  $exchange: gearExchanges,
  $itemchange: itemChanges,
  $smelt: smelting,
  $smeltshop: smeltShop,

  $MapShopControl: shops.shops,
  $dataGifts: shops.gifts,
  $carnival: shops.carnival,
  $jiacheng: shops.bonuses,

  $zhuangYuanFiled: manor.fields,
  $zhuangYuanFiledData: manor.fieldLevels,
  $zhuangYuanTree: manor.trees,
  $zhuangYuanLevelUpControl: manor.manorLevels,
  $zhuangYuanChaYi: manor.manorNotes,
  $training: manor.training,

  $solider: drill.soldiers,
  $soldierskill: drill.soldierSkills,
  $soldierbuilding: drill.camps,
  $mission03Soldier: drill.hunts,
  $tech01archer: drill.techTrees[0]!,
  $tech02infantry: drill.techTrees[1]!,
  $tech03cavalry: drill.techTrees[2]!,
  $tech04apparatus: drill.techTrees[3]!,
  $tech05interior: drill.techTrees[4]!,
  $techquicken: drill.quickening,
  $soldiersundry: drill.sundries,
  $matchgift: drill.matchGifts,
  $matchcost: drill.matchCosts,
  $matchitemcost: drill.matchItemCosts,
  $flag: drill.flags,
  $flagbegin: drill.flagStarts,
  $flageffect: drill.flagEffects,

  $warlord: pass.passLevels,
  $warlordcost: pass.passCosts,
  $grail: grail.grailSkills,
  $graileffect: grail.grailEffects,
  $grailcost: grail.grailCosts,
  $grailbreakthroughcost: grail.grailBreaks,
  $grailpoint: grail.grailPoints,

  $constData: tactics.constants,
  $dic_atk_se: attackAreas,
  $dic_mp_se: skillAreas,
  $dic_gk: stages,
  $dic_itemType: goodsKinds,
  $dic_job_class: tactics.jobClasses,
  $dic_job_pk: tactics.mapJobDamage,
  $dic_jobItem: tactics.jobGoods,
  $dic_jobTerrain: tactics.jobFitness,
  $dic_jobWalk: tactics.jobWalking,
  $dic_kill_txt: deadlyWords,
  $dic_suiteffect: sets,
  $dic_time: tactics.times,
  $dic_weather: tactics.weather,
  $map_terrain: terrains,
  $dic_buff: tactics.unitStates,
  $mSeidType: tactics.effectTypes,
  $mDataBuff: tactics.unitBuffs,

  $dataMapInfos: unread,
  $dataPassiveskill: unread,
  $strings: unread,
  $soliderclasses: unread,
  $dic_grade: unread,
  $dic_jobSkill: unread,
  $flagapper: unread,
  $flagcost: unread,
  $flagquality: unread,
  $warlordexpget: unread,
};

const tacticsMode: Tables = {
  ...mapMode,
  $gameConfig: configuration(true),
  $ChineseString: tacticsTexts,
  $String: tacticsDescriptions,
  $dataSpecialEffect: tacticsEffects,
  $dataActors: [...tacticsActors(actors), ...tacticsSoldiers(commonSoldiers)],
  $dataClasses: tacticsClasses(classes),
  $dataEnemies: tacticsEnemies(enemies),
  $dataItems: withSources(tacticsItems(items), 'tactics'),
  $dataSkills: tacticsSkills(skills),
  $dataWeapons: tacticsGear(weapons),
  $dataArmors: tacticsGear(armors),
  $fixeffect: inWarWords(fixedEffects),
  $randomeffect: inWarWords(randomEffects),
  $grail: inWarWords(grail.grailSkills),
  $graileffect: inWarWords(grail.grailEffects),
  $dic_job_pk: tactics.jobDamage,
};

/** Tables of a server by their slot, for its mode. */
export const tablesOf = (mode: 'map' | 'tactics'): Tables => (mode === 'map' ? mapMode : tacticsMode);

/** One of the four downloads: each of its tables as a JSON text, by the table's key. */
export function download(number: number, mode: 'map' | 'tactics'): Record<string, string> {
  const tables = tablesOf(mode);
  const slots = tableSlots.filter((slot) => slot.download === number);
  return Object.fromEntries(slots.map(({ key, name }) => [key, JSON.stringify(tables[name])]));
}
