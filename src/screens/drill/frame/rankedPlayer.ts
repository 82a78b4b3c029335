/** Shows a player of the ladder, on his terrace and in the ranking alike. */
import { LanguageManager } from '../../../app/util/LanguageManager';
import type { Image } from '../../../engine/index';
import type { Text } from '../../../engine/text/Text';
import type { RankItemData } from '../data/LadderData';

interface RankedPlayer {
  readonly playerHead: Image;
  readonly playerName: Text;
  readonly rank: { text: string };
  readonly fightTitle: Text;
  readonly fightNum: Text;
}

export function showRankedPlayer(parts: RankedPlayer, player: RankItemData): void {
  parts.playerHead.skin = player.userIcon;
  parts.playerName.text = player.nickname;
  parts.rank.text = LanguageManager.getlocal('ManoeuvreBattleDBItemRank', [player.rankNum]);
  parts.fightTitle.text = LanguageManager.getlocal('ManoeuvreBattleDBItemFightTitle');
  parts.fightNum.text = String(player.strengthAll);
}
