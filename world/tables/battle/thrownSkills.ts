/**
 * Skills that go with a thing: whoever uses it in battle goes on with the skill of the same name. Nobody learns them.
 */
import type { SkillDraft } from './SkillDraft';

export const thrownSkills: readonly SkillDraft[] = [
  { name: '火油罐', text: '罐子碎了，火没碎。', scope: '敌人', states: [['灼烧', 6, 1]], look: 'blaze' },
  { name: '毒烟筒', text: '先看好风向。', scope: '全体敌人', states: [['中毒', 4, 0.8]], look: 'poison' },
  { name: '霹雳弹', text: '点了火，捂住耳朵。', scope: '全体敌人', states: [[3, 0, 0.4]], look: 'thunder' },
  { name: '迷魂香', text: '自己先屏住气。', scope: '敌人', states: [[4, 0, 0.8]], look: 'confuse' },
];
