/** The fighters of staged duels. Each of their actions is an atlas of its own. */

import { sheetOf } from '../../tables/heroes/actors';
import { heroId } from '../../tables/heroes/roster';
import { makeAtlas } from '../atlas';
import { looksOfSheet } from '../people/battlers/cast';
import { paintFigure } from '../people/battlers/drawing';
import { type Moment, poseOf } from '../people/battlers/poses';
import { sideFigure } from '../people/battlers/side';
import { wearOf } from '../people/battlers/wearOf';
import type { Recipe } from '../Recipe';
import { picture } from './draw';

interface Cast {
  sheet: string;
  /** Frames of each action, by the name of the action. */
  deeds: Readonly<Record<string, readonly Moment[]>>;
  frame: { width: number; height: number; foot: number; scale: number; line: number };
}

/** Fighters by the folder of their atlases: the heroine at both ends of the stage, and the crowd between them. */
const casts: Readonly<Record<string, Cast>> = {
  'res/atlas/animation/girl': {
    sheet: sheetOf(heroId('孙尚香')),
    deeds: {
      stand: ['stand', 'ready'],
      breathe: ['stand', 'stand', 'ready'],
      move: ['stand', 'walk'],
      attack: ['ready', 'ready', 'attack', 'after'],
      skill: ['ready', 'attack', 'after', 'cheer'],
      death: ['hurt', 'kneel', 'kneel', 'kneel'],
    },
    frame: { width: 480, height: 440, foot: 410, scale: 1.9, line: 1.4 },
  },
  test00: {
    sheet: '$2006_1',
    deeds: {
      attack: ['ready', 'ready', 'attack', 'after'],
      dead: ['hurt', 'kneel', 'kneel', 'kneel'],
      defense: ['guard', 'guard', 'ready'],
      idle: ['stand', 'stand', 'ready'],
      run: ['stand', 'walk'],
      weak: ['kneel', 'kneel', 'stand'],
      win: ['cheer', 'stand'],
    },
    frame: { width: 280, height: 270, foot: 250, scale: 1.05, line: 1.7 },
  },
};

const matches = new RegExp(`^(${Object.keys(casts).join('|')})/([a-z]+)\\.(?:atlas|png)$`);

export const duelistRecipe: Recipe = {
  kind: 'fighters of staged duels',
  source: import.meta.url,
  matches,
  addresses: () =>
    Object.entries(casts).flatMap(([folder, { deeds }]) =>
      Object.keys(deeds).flatMap((deed) => ['atlas', 'png'].map((ending) => `${folder}/${deed}.${ending}`)),
    ),
  make(address) {
    const [, folder, deed] = matches.exec(address)!;
    const { sheet, deeds, frame } = casts[folder!]!;
    const wear = wearOf(looksOfSheet(sheet));
    const frames = deeds[deed!]!.map((moment, index) =>
      picture(String(index + 1), [frame.width, frame.height], (pen) => {
        pen.translate(frame.width / 2, frame.foot);
        pen.scale(frame.scale, frame.scale);
        paintFigure(pen, sideFigure(wear, poseOf(wear, moment)), frame.line);
      }),
    );
    return makeAtlas(address, frames, { width: (frame.width + 2) * 2 });
  },
};
