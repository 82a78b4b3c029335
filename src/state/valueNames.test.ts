import { expect, it } from 'vitest';
import { GameDataManager } from './GameDataManager';
import { STATISTICS } from './statistics';
import { freshTables } from './testing';
import { valueName } from './valueNames';

const PAGES = ['piece', 'pieceGrowth', 'item', 'weapon', 'armor', 'hero', 'class', 'grade', 'post'] as const;

it('every page of the sample world calls a value by the same name', () => {
  Object.assign(GameDataManager, freshTables('map'));
  const names = PAGES.map((page) => STATISTICS.map((field) => valueName(page, field).replace(/up|成长:|增加/, '')));
  for (const ofPage of names) expect(ofPage).toEqual(['生命', '法力', '物攻', '物防', '法攻', '法防', '速度', '幸运']);
});
