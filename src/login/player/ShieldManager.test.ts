import { expect, it, vi } from 'vitest';
import { TipsLayer } from '../../app/popups/TipsLayer';
import { LanguageManager } from '../../app/util/LanguageManager';
import { ShieldManager } from './ShieldManager';

const ILLEGAL = '名称存在非法字符';
const BANNED = '名称含有敏感词汇，请重新输入！！';

it.each([
  ['赵云Zilong1', undefined],
  ['', undefined],
  ['月 下', ILLEGAL],
  ['月_下', ILLEGAL],
  ['Ａ君', ILLEGAL],
  ['龍😀', ILLEGAL],
  ['㐀', ILLEGAL],
  ['我是GM', BANNED],
  ['理天管下', BANNED],
  ['月gm下!', ILLEGAL],
])('returns for the name "%s" %s', (name, reason) => {
  LanguageManager.setData({ shieldChangeNameError1: ILLEGAL, shieldChangeNameError2: BANNED });
  ShieldManager.setData(['gm', '管理']);
  const tell = vi
    .spyOn(TipsLayer.getInstance(), 'displayTips')
    .mockReset()
    .mockImplementation(() => {});
  expect(ShieldManager.checkNickNameShield(name)).toBe(!reason);
  expect(tell.mock.calls[0]?.[0]).toBe(reason);
});
