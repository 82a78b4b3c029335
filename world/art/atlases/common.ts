/** Pictures that many screens share: signs of the map's menu, headings, ranks, banners and marks on things. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import type { AtlasPicture } from '../atlas';
import { type Pen, write } from '../canvas';
import { emblem, signed } from '../emblems/emblem';
import { check, lacquerPlainButton, toast } from '../interface/controls';
import { item, star } from '../interface/items';
import { disc, inset, paint, path, rect } from '../interface/shapes';
import * as d from './draw';

const { gold, goldLight, ink, jade, lacquer, night, paper, seal } = d;

/* ---- UI_Public_PList ---- */

/** A button to sign in. The globe stands for players from abroad. */
function signIn(name: string, text: string): AtlasPicture {
  const size: d.Size = [560, 132];
  const line = { line: goldLight, width: 3.4 };
  return d.picture(name, size, (pen) => {
    paint(pen, [
      ...lacquerPlainButton(size, 0),
      disc(104, 62, 34, line),
      path('M104,28C80,44 80,80 104,96C128,80 128,44 104,28M104,28V96M70,62H138M76,44H132M76,80H132', line),
    ]);
    write(pen, text, 322, 63, 44, goldLight, { face: 'hand' });
  });
}

const HEROES_TITLES = [
  ['UI_Public_HeroTitle01', '已出战', night],
  ['UI_Public_HeroTitle02', '必出战', seal],
] as const;

const qualities = [0, 1, 2, 3, 4, 5, 6];
export const qualityPiece = (name: string, quality: number) => d.shapes(name, [120, 120], ...item([120, 120], quality));

export const coin = emblem(['coin', 'gold']);
export const ingot = emblem(['ingotTop', 'goldLight'], ['ingot', 'gold']);
export const food = emblem(['grain', 'hemp']);

export const publicPictures = (): AtlasPicture[] => [
  signIn('loginWithGoogle', '国际账号一'),
  signIn('loginWithFaceBook', '国际账号二'),
  d.tag('UI_ExpIcon', '经', jade, [40, 40]),
  d.icon('Public_icon_hp', emblem(['hearts', 'red']), 48),
  d.icon('Public_icon_mp', emblem(['water-drop', 'blue']), 48),
  d.shapes('Public_icon_select', [140, 140], inset([140, 140], 3, 14, { line: goldLight, width: 5 })),
  ...qualities.map((quality) => qualityPiece(`head_quality_border0${quality}`, quality)),
  d.icon('icon_coin', coin),
  d.icon('icon_gold', ingot),
  d.icon('icon_forage', food),
  d.roundSign('icon_skill', 'secret-book', 96),
  d.box('Main_bg', [60, 36], ink, gold, 0.85),
  ...HEROES_TITLES.map(([name, text, face]) => d.tag(name, text, face, [108, 40])),
  d.tag('skill_type01', '主', seal, [36, 36]),
  d.tag('skill_type03', '被', night, [36, 36]),
];

/* ---- UI_Public2_PList ---- */

const VIP_LEVELS = 20;
/** Badge of a VIP level. Higher levels have the colours of higher qualities. */
function vip(level: number): AtlasPicture {
  const face = mix(theme.quality[Math.min(6, Math.ceil(level / 3.4))]!, ink, 0.12);
  const size: d.Size = [84, 44];
  return d.picture(`V${level}`, size, (pen) => {
    const plate = (edge: number) =>
      `M${edge + 10},${edge}H${84 - edge - 10}L${84 - edge},22L${84 - edge - 10},${44 - edge}H${edge + 10}L${edge},22Z`;
    paint(pen, [
      path(plate(0), { fill: ink }),
      path(plate(2.5), { fill: gold }),
      path(plate(5), { fill: face }),
      path(`M16,8H68`, { line: mix(face, paper, 0.45), width: 1.6 }),
    ]);
    write(pen, `V${level}`, 42, 23, 28, level ? goldLight : paper, { face: 'hand', edges: [[mix(face, ink, 0.7), 4]] });
  });
}

const banner = (name: string, size: d.Size, face: string): AtlasPicture =>
  d.shapes(name, size, ...toast(size, 0, face));

const arrow = (name: string, size: number, turn: 1 | -1, color: string) =>
  d.shapes(
    name,
    [size, size],
    path('M50,4L92,50H68V96H32V50H8Z', { fill: ink, line: ink, width: 10 }, [
      0,
      turn > 0 ? 0 : size,
      size / 100,
      (size / 100) * turn,
    ]),
    path('M50,8L88,48H66V92H34V48H12Z', { fill: color }, [0, turn > 0 ? 0 : size, size / 100, (size / 100) * turn]),
  );

/** Arrows that descriptions show between their words. They are in no atlas. */
export const arrows = [arrow('uparrows', 26, 1, mix(jade, paper, 0.15)), arrow('downarrows', 26, -1, seal)];

/** Looks of a sign whose screen may have something new for the player. */
const WAITING = ['plain', 'waits'] as const;

const menu = [
  d.menuSign('icon_mission', '任务', emblem(['tied-scroll', 'paper']), ['lit']),
  d.menuSign('icon1_1', '武将', emblem(['light-helm', 'steel']), WAITING),
  d.menuSign('icon1_2', '背包', emblem(['knapsack', 'wood'])),
  d.menuSign('icon1_3', '布阵', emblem(['flying-flag', 'red'])),
  d.menuSign('icon1_4', '活动', emblem(['asian-lantern', 'red']), WAITING),
  d.menuSign('icon_list', '排行', emblem(['laurels-trophy', 'gold'])),
  d.menuSign('icon_TeHuiLiBao', '礼包', emblem(['present', 'red']), WAITING),
  d.menuSign('auto', '寻敌', emblem(['crossed-swords', 'steel'])),
  d.menuSign('RoduVedButton', '首充', emblem(['ingotTop', 'goldLight'], ['ingot', 'gold'])),
  d.menuSign(
    'GuoJiaButton',
    '累充',
    emblem(['coin', 'copper', [150, -20, 0.74]], ['coin', 'goldLight', [-20, 130, 0.78]]),
  ),
  d.menuSign('guanzhi', '官职', emblem(['sealKnob', 'goldLight'], ['sealBlock', 'jade'])),
  d.menuSign('ShenXingIcon', '神行', emblem(['wingfoot', 'goldLight']), ['plain', 'lit']),
  d.menuSign('ShenXingIcon_1', '神行', emblem(['wingfoot', 'goldLight'])),
  d.menuSign('zhuangyuanButton', '庄园', emblem(['wheat', 'goldLight'])),
  d.menuSign('XingXiaButton', '行侠', emblem(['broadsword', 'steel'])),
  d.menuSign('ZhenLianTaIcon', '镇念塔', emblem(['pagoda', 'red'])),
  d.menuSign('LeiTaiIcon', '演武场', emblem(['mailed-fist', 'copper'])),
  d.menuSign('QingLongIcon', '青龙', emblem(['spiked-dragon-head', 'jade'])),
  d.menuSign('PengLaiIcon', '蓬莱', emblem(['sailboat', 'water'])),
  d.menuSign('mainicon_manoeuvere', '战令', emblem(['order', 'red'], ['orderField', 'goldLight']), WAITING),
  d.menuSign('Icon_QiTianLe', '七天乐', emblem(['firework-rocket', 'red']), WAITING),
  d.menuSign('Icon_ExchangeShop', '兑换', emblem(['trade', 'goldLight'])),
  d.menuSign('grail_btn', '神器', emblem(['winged-sword', 'purple'])),
  d.menuSign('pifuIcon', '时装', emblem(['kimono', 'rose'])),
  d.menuSign('autoCancel2', '停止', emblem(['hand', 'skin'])),
  d.menuSign('guajiButton', '离线', emblem(['night-sleep', 'blue'])),
  // The screen writes the names of these two, because they change.
  d.menuSign('ZhaoYunButton', '', signed('云', ['spears', 'steel'])),
  d.menuSign('LvBuButton', '', signed('布', ['pole', 'darkWood'], ['halberdhead', 'steel'])),
  d.menuSign('tips', '锦囊', emblem(['pouch-with-beads', 'paper'])),
  d.menuSign('icon2_auto1', '自动', emblem(['gears', 'copper']), ['plain', 'lit']),
  d.menuSign('icon3_5', '撤退', emblem(['run', 'goldLight'])),
];

/** Sign of a battle's speed: one to three arrows. */
const speed = (grade: number): AtlasPicture =>
  d.picture(`speedup${grade}`, [96, 96], (pen) => {
    const first = 48 - grade * 12 + 2;
    for (let index = 0; index < grade; index++)
      paint(pen, [path('M0,0L22,20L0,40Z', { fill: goldLight, line: ink, width: 4 }, [first + index * 24 - 1, 28])]);
  });

/** Light behind something new. */
function rays(pen: Pen): void {
  const fade = pen.createRadialGradient(150, 150, 20, 150, 150, 148);
  fade.addColorStop(0, `${goldLight}ff`);
  fade.addColorStop(1, `${goldLight}00`);
  pen.fillStyle = fade;
  for (let ray = 0; ray < 16; ray++) {
    pen.beginPath();
    pen.moveTo(150, 150);
    pen.arc(150, 150, 148, (ray * Math.PI) / 8, ((ray + 0.5) * Math.PI) / 8);
    pen.fill();
  }
}

export const publicPictures2 = (): AtlasPicture[] => [
  ...Array.from({ length: VIP_LEVELS + 1 }, (_, level) => vip(level)),
  banner('global_boxbg1', [1440, 80], mix(lacquer, seal, 0.18)),
  banner('global_boxbg2', [1440, 80], mix(night, ink, 0.35)),
  banner('Tips_BG_New', [1080, 132], lacquer),
  d.heading('updates_title_gongxihuode', '恭喜获得'),
  d.heading('updates_title_zuowuhuode', '喜获丰收', mix(jade, ink, 0.2)),
  d.heading('updates_title_dangweisengji', '更上一层'),
  d.heading('updates_title_wujiangshengji', '武将升级'),
  d.shapes(
    'updates_arrow',
    [54, 36],
    path('M4,12H28V3L50,18L28,33V24H4Z', { fill: ink, line: ink, width: 6 }),
    path('M4,12H28V3L50,18L28,33V24H4Z', { fill: goldLight }),
  ),
  d.shapes('star', [32, 32], ...star([32, 32], 1)),
  d.icon('use_hp', emblem(['hearts', 'red']), 40),
  d.words('findway', '寻路中', 64),
  d.words('auto11', '自动寻敌中', 64),
  d.words('explainText', '途中遇敌，自行交战', 30, paper),
  ...[1, 2, 3].map(speed),
  d.states('border', [48, 48], 2, check),
  ...menu,
  d.shapes(
    'ButtonBG',
    [132, 132],
    disc(66, 66, 65, { fill: ink }),
    disc(66, 66, 60, { fill: seal, line: goldLight, width: 4 }),
  ),
  d.menuCaption('image_ZhaoYunGettingText', '登录送赵云'),
  d.menuCaption('image_ZhaoYunGotText', '赵云已至'),
  d.menuCaption('image_LvBuGettingText', '七日得吕布'),
  d.menuCaption('image_LvBuGotText', '吕布已至'),
  d.box('main_bg', [180, 40], lacquer, gold, 0.9),
  ...(['main_hide_btn', 'main_show_btn'] as const).map((name) =>
    d.states(name, [96, 48], 2, (size, state) => [
      ...lacquerPlainButton(size, state ? 2 : 0),
      path(name === 'main_hide_btn' ? 'M32,16L48,28L64,16' : 'M32,28L48,16L64,28', { line: goldLight, width: 5 }),
    ]),
  ),
  d.picture('texiao', [300, 300], rays),
  d.shapes(
    'Activity_hint_num',
    [42, 42],
    rect(0, 0, 42, 42, 21, { fill: paper }),
    rect(3, 3, 36, 36, 18, { fill: seal }),
  ),
];
