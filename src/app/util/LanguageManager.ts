/** The fixed texts of the newer screens, by key. */
import { StringUtil } from './StringUtil';

let texts: Readonly<Record<string, string>> = {};

export const LanguageManager = {
  setData(data: Readonly<Record<string, string>>): void {
    texts = data;
  },

  checkHasKey(key: string): boolean {
    return !!texts[key];
  },

  /** The text with its placeholders filled; a missing one shows its key, so that it is seen. */
  getlocal(key: string, parameters?: readonly unknown[]): string {
    const text = texts[key];
    return text ? StringUtil.formatLocalLanuageValue(text, parameters) : `缺少字符串:${key}`;
  },
};
