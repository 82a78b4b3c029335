/** Skills that only great opponents use, each in his own fight. */
import type { SkillDraft } from './SkillDraft';

export const opponentSkills: readonly SkillDraft[] = [
  { name: '举刀', text: '刀是借的，沉。', scope: '自己', look: 'raise' },
  { name: '连人带刀', text: '刀太沉，收不住，连人一起砸下来。', scope: '全体敌人', takes: 0.58, look: 'sweep' },
  { name: '作法', text: '披发仗剑，念念有词。', scope: '自己', look: 'storm' },
  { name: '黄沙漫天', text: '睁不开眼，也张不开嘴。', scope: '全体敌人', trick: true, takes: 0.62, look: 'storm' },
  { name: '擦脸', text: '袖子也是红的，越擦越红。', scope: '自己', look: 'water' },
  { name: '看天', text: '大贤良师看了一眼天，天也看了他一眼。', scope: '自己', look: 'dark' },
  { name: '符水', text: '香灰冲水，喝了就有力气。', scope: '同伴', trick: true, heals: true, power: 1.6, look: 'heal' },
  {
    name: '黄天霹雳',
    text: '雷从天上来，躲在谁背后都没用。',
    scope: '全体敌人',
    trick: true,
    takes: 0.46,
    look: 'thunder',
  },
  { name: '雷打铁锅', text: '天雷不认人，只认铁。', scope: '全体同伴', trick: true, power: 1, look: 'thunder' },
  { name: '冲门', text: '人和马都不看路。', scope: '随机敌人', takes: 0.8, look: 'charge' },
  { name: '划掉一行', text: '名字划掉了，人也得跟上。', scope: '两名敌人', takes: 0.85, look: 'cleave' },
  { name: '列队', text: '向右看——齐！马也看。', scope: '自己', look: 'dust' },
  { name: '扫地出门', text: '戟有多长，门就有多远。', scope: '全体敌人', takes: 0.62, look: 'sweep' },
  { name: '谁骂的', text: '谁骂的，就追着谁打。', scope: '随机敌人', power: 2, look: 'cleave' },
  { name: '抡戟', text: '一圈，两圈，三圈……', scope: '自己', look: 'wind' },
  { name: '名震河北', text: '名号太长，一口气全喷了出来。', scope: '全体敌人', takes: 0.57, look: 'shout' },
  { name: '不要命', text: '刀刀都往疼处砍，不管疼的是谁。', scope: '三名敌人', takes: 0.57, look: 'cleave' },
  { name: '填土', text: '挖出来的土，还给挖坑的……掉坑的人。', scope: '全体敌人', takes: 0.55, look: 'rocks' },
  { name: '六日一千', text: '马蹄还没到，风先到了。', scope: '全体敌人', takes: 0.55, look: 'charge' },
  { name: '横槊赋诗', text: '一句诗，一槊。', scope: '全体敌人', takes: 0.4, look: 'sweep' },
];
