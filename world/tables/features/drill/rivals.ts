/** Computer players: they hold the ladder's ranks until somebody takes them. */
import { heroNames } from '../../heroes/roster';
import { armIds, type Rank, soldierId } from './soldiers';

/** A legion as others see it. */
export interface RivalLegion {
  hero: number;
  soldiers: { kind: number; count: number }[];
}

export interface LadderRival {
  name: string;
  portrait: number;
  /** Of his generals. */
  level: number;
  legions: RivalLegion[];
}

export const LADDER_RIVALS = 5000;

const HOMES =
  '江东 虎牢 洛水 许都 白帝 赤壁 街亭 剑阁 祁山 荆襄 濡须 合肥 官渡 乌巢 隆中 桃园 长坂 潼关 汉中 定军 夷陵 邺城 柴桑 ' +
  '下邳 小沛 新野 樊城 江陵 建业 阳平 葭萌 绵竹 南中 泸水 陇右 天水 西凉 辽东 幽州 冀北 青州 琅琊 会稽 吴郡 豫章 武陵 零陵 ' +
  '桂阳 长沙 宛城 陈留 濮阳 河内 河东 上党 雁门 代郡 渔阳 巨鹿 常山 中山 涿郡 南皮 平原 北海 东莱 泰山 鲁国 汝南 九江 庐江 丹阳 弋阳 南阳 安定 武威';
const NAMES =
  '听潮 旧客 惊鸿 夜雨 归雁 霜刃 残月 孤舟 煮酒 拾剑 牧云 望烽 折柳 踏雪 闻笛 横槊 枕戈 问鼎 种菊 垂钓 负薪 射鹿 逐日 观棋 ' +
  '采药 击筑 吹角 挑灯 卷帘 倚楼 渡江 饮马 摘星 抚琴 执戟 卧薪 扶犁 伐竹 论剑 放鹤 捕风 呼鹰 斩浪 点兵 守关 读书 耕田 沽酒 ' +
  '寻梅 驱虎 擂鼓 举火 扬帆 勒石 弯弓 跃马 披甲 击水 种柳 采薇 观星 听松 踏歌 临渊 登高 望岳 凭栏 按剑 收旗 挂印 弹铗 解甲 磨剑 驯鹤 听雨 拂尘';
const [homes, names] = [HOMES.split(' '), NAMES.split(' ')];

const LEGIONS = 5;
const LEVELS = { first: 1, last: 95 };

/** Everybody but the player's own hero. */
const leaders = heroNames.map((_, index) => index + 1).slice(1);

/** From 0 at the foot of the ladder to 1 at its top, steep among the best. */
const skillAt = (rank: number) => 1 - Math.log(rank) / Math.log(LADDER_RIVALS);

/** Always the same one at a rank, so that nobody has to remember thousands of them. */
export function ladderRival(rank: number): LadderRival {
  const skill = skillAt(rank);
  const best = Math.min(4, 1 + Math.floor(skill * 4)) as Rank;
  const legions = Array.from({ length: Math.min(LEGIONS, 1 + Math.floor(skill * 8)) }, (_, place): RivalLegion => {
    const arm = armIds[(rank + place) % armIds.length]!;
    const other = armIds[(rank * 3 + place + 1) % armIds.length]!;
    const count = Math.round(4 + 94 * skill * skill + ((rank * 7 + place * 5) % 3));
    return {
      hero: leaders[(rank * 11 + place * 17) % leaders.length]!,
      soldiers: [
        { kind: soldierId(arm, best), count },
        ...(skill > 0.3 && other !== arm ? [{ kind: soldierId(other, best), count: Math.round(count / 2) }] : []),
      ],
    };
  });
  return {
    name: homes[rank % homes.length]! + names[(rank * 7 + Math.floor(rank / homes.length)) % names.length]!,
    portrait: leaders[(rank * 5) % leaders.length]!,
    level: Math.round(LEVELS.first + (LEVELS.last - LEVELS.first) * skill),
    legions,
  };
}
