/** What one remembers of each great battle's field, for the list of kept campaigns. */
import { GLIMPSE } from '../../../src/plans/battle';
import type { Pictures } from '../painted';
import { drawBattlefield } from '../places/battlefields/picture';
import { type FieldName, fieldNumber } from '../places/battlefields/plans';

/** Pixels of a tile on the field, and how many of them a glimpse is wide. */
const TILE = 144;
const TILES = 8;

/** The tile in the middle of the glimpse, counted from the field's corner. */
const places: Readonly<Record<FieldName, readonly [column: number, row: number]>> = {
  乌巢劫粮: [9.5, 3.6],
  桃园剿匪: [4, 3.9],
  阵前单挑: [9.5, 1.2],
  决战广宗: [10.5, 4],
  新野守粮: [10, 7],
  火烧博望: [7, 4],
  长坂救主: [19, 4.8],
  断喝当阳: [8, 4.1],
  火烧赤壁: [7, 5.6],
  八门金锁: [10, 5],
  虎牢关前: [9.5, 2.4],
  乌巢送柴: [9.5, 3],
};

const entries = Object.entries(places) as [FieldName, readonly [number, number]][];

export const glimpses: Pictures = Object.fromEntries(
  entries.map(([name, [column, row]]) => [
    String(fieldNumber(name)),
    {
      size: [GLIMPSE.width, GLIMPSE.height],
      draw(pen) {
        const [width, height] = [TILES * TILE, (TILES * TILE * GLIMPSE.height) / GLIMPSE.width];
        const corner = [column * TILE - width / 2, row * TILE - height / 2] as const;
        pen.drawImage(
          drawBattlefield(fieldNumber(name)),
          ...corner,
          width,
          height,
          0,
          0,
          GLIMPSE.width,
          GLIMPSE.height,
        );
      },
    },
  ]),
);
