/** Checks whether a name entered by the player can be sent to the server. */
import { toast } from '../../app/popups/toast';
import { LanguageManager } from '../../app/util/LanguageManager';
import { services } from '../../services';

const OTHER_CHARACTER = /[^0-9a-zA-Z\u4e00-\u9fa5]/;

let shieldJson: readonly string[] | null | undefined = [];

function refuse(reason: string): false {
  toast(LanguageManager.getlocal(reason));
  return false;
}

/** True if the text contains the word, or all of its characters anywhere. */
function containsHidden(text: string, word: string): boolean {
  return text.includes(word) || [...word].every((character) => text.includes(character));
}

export const ShieldManager = {
  setData(data?: readonly string[] | null): void {
    shieldJson = data;
  },

  checkNickNameShield(text: string): boolean {
    if (!shieldJson || !text) return true;
    if (ShieldManager.checkHasOtherChar(text)) return refuse('shieldChangeNameError1');
    const lowerCaseText = text.toLowerCase();
    const isBanned = shieldJson.some((word) => word && containsHidden(lowerCaseText, word.toLowerCase()));
    return isBanned || ShieldManager.checkHasShieldChar(text) ? refuse('shieldChangeNameError2') : true;
  },

  checkHasOtherChar: (text: string): boolean => OTHER_CHARACTER.test(text),

  /** Searches the list for the whole text, with and without its spaces. */
  checkHasShieldChar(text: string): boolean {
    return !!text && !!shieldJson && [text, text.replace(/\s/g, '')].some((whole) => shieldJson!.includes(whole));
  },
};

declare module '../../services' {
  interface Services {
    ShieldManager: typeof ShieldManager;
  }
}
services.ShieldManager = ShieldManager;
