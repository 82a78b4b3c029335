/** Texts of the newer screens, by key. */
import { StringUtil } from './StringUtil';

let texts: Readonly<Record<string, string>> = {};

export const LanguageManager = {
  setData(data: Readonly<Record<string, string>>): void {
    texts = data;
  },

  checkHasKey(key: string): boolean {
    return !!texts[key];
  },

  /** Returns a text with its placeholders filled. A missing text shows its key, so that testers notice. */
  getlocal(key: string, parameters?: readonly unknown[]): string {
    const text = texts[key];
    return text ? StringUtil.formatLocalLanuageValue(text, parameters) : `缺少字符串:${key}`;
  },
};
