/** The three rankings and where they differ. Numbers are indexes in the texts of the rankings. */
import { Functions } from '../../../../state/Functions';

type Words = readonly [place: number, usual: string];

interface Kind {
  banner: Words;
  /** Heading of the column with the sums. */
  column: Words;
  /** True when everybody's sum is shown, not only the sums near the player. */
  isOpen: boolean;
}

export const kinds = {
  liangcao: { banner: [1, '粮草消耗排行榜'], column: [8, '消耗粮草'], isOpen: false },
  yuanbao: { banner: [3, '富甲天下排行榜'], column: [9, '消耗元宝'], isOpen: true },
  chongzhi: { banner: [5, '充值排行榜'], column: [10, '充值金额'], isOpen: false },
} satisfies Record<string, Kind>;

export type KindCode = keyof typeof kinds;

export const rankingText = (textIndex: number, usual: string) => Functions.getMultilingualString(27, textIndex, usual);
