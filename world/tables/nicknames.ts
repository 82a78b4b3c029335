/** Names of the players whom the computer plays. Each has a place, and something that people do there. */
const HOMES =
  '江东 虎牢 洛水 许都 白帝 赤壁 街亭 剑阁 祁山 荆襄 濡须 合肥 官渡 乌巢 隆中 桃园 长坂 潼关 汉中 定军 夷陵 邺城 柴桑 ' +
  '下邳 小沛 新野 樊城 江陵 建业 阳平 葭萌 绵竹 南中 泸水 陇右 天水 西凉 辽东 幽州 冀北 青州 琅琊 会稽 吴郡 豫章 武陵 零陵 ' +
  '桂阳 长沙 宛城 陈留 濮阳 河内 河东 上党 雁门 代郡 渔阳 巨鹿 常山 中山 涿郡 南皮 平原 北海 东莱 泰山 鲁国 汝南 九江 庐江 丹阳 弋阳 南阳 安定 武威';
const NAMES =
  '听潮 旧客 惊鸿 夜雨 归雁 霜刃 残月 孤舟 煮酒 拾剑 牧云 望烽 折柳 踏雪 闻笛 横槊 枕戈 问鼎 种菊 垂钓 负薪 射鹿 逐日 观棋 ' +
  '采药 击筑 吹角 挑灯 卷帘 倚楼 渡江 饮马 摘星 抚琴 执戟 卧薪 扶犁 伐竹 论剑 放鹤 捕风 呼鹰 斩浪 点兵 守关 读书 耕田 沽酒 ' +
  '寻梅 驱虎 擂鼓 举火 扬帆 勒石 弯弓 跃马 披甲 击水 种柳 采薇 观星 听松 踏歌 临渊 登高 望岳 凭栏 按剑 收旗 挂印 弹铗 解甲 磨剑 驯鹤 听雨 拂尘';
const [homes, names] = [HOMES.split(' '), NAMES.split(' ')];

/** Makes the name with this number. It is always the same, and the first five thousand names all differ. */
export const nickname = (number: number): string =>
  homes[number % homes.length]! + names[(number * 7 + Math.floor(number / homes.length)) % names.length]!;
