/** Finds fields, crops and levels of soil in the manor's tables. */
import { GameDataManager } from '../../state/GameDataManager';
import type { FieldLevelRow, FieldRow, TreeRow } from '../../state/rows';

/** The field that an event of a map stands for. */
export const getCurFarmInfoByJson = (mapId: number, eventId: number): FieldRow | undefined =>
  GameDataManager.$zhuangYuanFiled?.find((row) => row?.mapid === mapId && row.eventid === eventId) ?? undefined;

/** The crop of a type, as it is at a level. */
export const getCurFarmTreeByJson = (type: number, level: number): TreeRow | undefined =>
  GameDataManager.$zhuangYuanTree?.find((row) => row?.treetype === type && row.level === level) ?? undefined;

/** Index of a field level in its table; the length of the table for a level that it doesn't have. */
export function getFarmIndexByLevel(level: number): number {
  const rows = GameDataManager.$zhuangYuanFiledData;
  const index = rows.findIndex((row) => row?.level === level);
  return index < 0 ? rows.length : index;
}

export const fieldLevelAt = (index: number): FieldLevelRow | undefined =>
  GameDataManager.$zhuangYuanFiledData[index] ?? undefined;
export const fieldLevel = (level: number): FieldLevelRow | undefined => fieldLevelAt(getFarmIndexByLevel(level));
