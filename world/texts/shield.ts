/**
 * Words that a name must not contain. A name is also refused if it contains all characters of a word in any order. So
 * words of two common characters must not be listed here.
 */
const words = (text: string) => text.trim().split(/\s+/);

/** Names that pretend to belong to the game's own staff. */
const impostors = words(`
  客服 管理员 运营官 官方客服 官方账号 系统消息 系统公告 游戏公告 官方公告 活动客服 充值客服 人工客服 在线客服 版主
  策划本人 工作人员 内部人员 管理账号 封号通知 中奖通知 获奖通知 领奖通知 补偿通知 账号申诉 安全中心 admin administrator
  gamemaster moderator official system root support service
`);

/** Trade outside the game, and cheating. */
const cheats = words(`
  外挂 辅助脚本 刷元宝 刷铜钱 刷经验 刷装备 代练 代充 代刷 低价元宝 元宝出售 出售元宝 收购元宝 账号出售 出售账号 收购账号
  账号交易 线下交易 私下交易 加速器 变速齿轮 内部折扣 首充号 工作室接单 破解版 私服 免费元宝 无限元宝 修改器 封包 脱机挂
  加微信 加扣扣 加企鹅 加我微信 加我扣扣 私聊加好友 扫码领取 扫码进群 进群领取 兼职刷单 刷单返利 日赚千元 日结工资
  cheat hack bot crack wechat weixin
`);

/** Gambling and fraud. */
const gambling = words(`
  赌博 赌场 赌球 赌钱 博彩 六合彩 时时彩 百家乐 老虎机 轮盘赌 澳门赌场 网上赌场 真人荷官 下注平台 彩票预测 包赢 包中 稳赚不赔
  庄家杀 外围赌球 地下钱庄 高利贷 裸贷 套路贷 校园贷 无抵押贷款 信用卡套现 洗黑钱 洗钱 传销 庞氏骗局 资金盘 杀猪盘 假钞 假币
  伪钞 代开发票 虚开发票 办假证 刻假章 假文凭 假护照 casino gamble bet365 poker
`);

const drugs = words(`
  毒品 吸毒 贩毒 海洛因 冰毒 大麻 可卡因 摇头丸 鸦片 吗啡 麻古 氯胺酮 迷奸药 迷药 蒙汗药出售 催情药 罂粟 杜冷丁 致幻剂 笑气出售
  安非他命 芬太尼 止咳水成瘾 制毒 heroin cocaine marijuana
`);

const violence = words(`
  枪支出售 买枪 卖枪 仿真枪 气枪铅弹 军火交易 炸药配方 制造炸弹 炸弹制作 雷管 杀人视频 雇凶 买凶 杀手服务 砍人 绑架勒索 人体炸弹
  恐怖袭击 恐怖组织 屠杀平民 虐待动物 虐猫 虐狗 自杀教程 自残教程 自杀群 割腕 人口贩卖 拐卖儿童 器官买卖 卖肾 代孕 terrorist bomb
`);

const obscene = words(`
  色情 黄色网站 成人网站 成人视频 成人电影 情色 淫秽 淫荡 淫乱 淫妇 卖淫 嫖娼 嫖客 援交 援助交际 一夜情 约炮 裸聊 裸体 裸照 偷拍视频
  换妻 乱伦 强奸 轮奸 迷奸 兽交 恋童 幼女 处女出售 性交 性奴 性虐 性服务 口交 肛交 手淫 自慰 做爱 阴茎 阴道 阴蒂 乳房 乳头 精液 射精
  避孕套 妓女 妓院 小姐上门 上门服务 特殊服务 全套服务 楼凤 鸡巴 屌丝 傻屌 骚货 骚逼 荡妇 婊子 porn sex nude penis vagina pussy dick
`);

const insults = words(`
  傻逼 傻比 傻叉 煞笔 沙比 脑残 弱智 白痴 智障 废物 垃圾玩家 去死 滚蛋 混蛋 王八蛋 龟孙子 龟儿子 狗杂种 杂种 畜生 贱人 贱货 贱婢
  操你妈 草你妈 艹你妈 肏你 日你妈 干你娘 你妈死 死全家 全家死光 断子绝孙 妈的 他妈的 尼玛 泥马 狗娘养 狗日的 婊子养 不得好死 神经病
  丑八怪 死胖子 娘炮 穷鬼 乡巴佬 死瞎子 死瘸子 黑鬼 白皮猪 fuck fuk shit bitch asshole bastard nigger idiot
`);

export const bannedWords: readonly string[] = [
  ...new Set([...impostors, ...cheats, ...gambling, ...drugs, ...violence, ...obscene, ...insults]),
];
