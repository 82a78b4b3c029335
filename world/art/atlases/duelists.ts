/** The fighter of staged duels, one atlas for each thing that she does. */

import { sheetOf } from '../../tables/heroes/actors';
import { heroId } from '../../tables/heroes/roster';
import { makeAtlas } from '../atlas';
import { looksOfSheet } from '../people/battlers/cast';
import { paintFigure } from '../people/battlers/drawing';
import { type Moment, poseOf } from '../people/battlers/poses';
import { sideFigure } from '../people/battlers/side';
import { wearOf } from '../people/battlers/wearOf';
import type { Recipe } from '../Recipe';
import { piece } from './draw';

const deeds: Readonly<Record<string, readonly Moment[]>> = {
  stand: ['stand', 'ready'],
  breathe: ['stand', 'stand', 'ready'],
  move: ['stand', 'walk'],
  attack: ['ready', 'ready', 'attack', 'after'],
  skill: ['ready', 'attack', 'after', 'cheer'],
  death: ['hurt', 'kneel', 'kneel', 'kneel'],
};

/** Those at the right of the stage are mirrored there. */
const FRAME = { width: 480, height: 440, foot: 410, scale: 1.9, line: 1.4 };

const matches = new RegExp(`^res/atlas/animation/girl/(${Object.keys(deeds).join('|')})\\.(?:atlas|png)$`);

export const duelistRecipe: Recipe = {
  kind: 'fighter of staged duels',
  source: import.meta.url,
  matches,
  addresses: () =>
    Object.keys(deeds).flatMap((deed) =>
      ['atlas', 'png'].map((ending) => `res/atlas/animation/girl/${deed}.${ending}`),
    ),
  make(address) {
    const wear = wearOf(looksOfSheet(sheetOf(heroId('孙尚香'))));
    const frames = deeds[matches.exec(address)![1]!]!.map((moment, index) =>
      piece(String(index + 1), [FRAME.width, FRAME.height], (pen) => {
        pen.translate(FRAME.width / 2, FRAME.foot);
        pen.scale(FRAME.scale, FRAME.scale);
        paintFigure(pen, sideFigure(wear, poseOf(wear, moment)), FRAME.line);
      }),
    );
    return makeAtlas(address, frames, { width: (FRAME.width + 2) * 2 });
  },
};
