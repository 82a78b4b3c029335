/** The game's story in short, for server lists without descriptions. */
export const STORY = `东汉末年，朝纲废弛，黄巾四起。群雄割据州郡，百姓流离失所。

你本是乡间一名少年，偶得半卷兵书，从此踏上征途：走遍城镇与山野，结识天下英雄，招募将士，操演阵法，一步步在乱世中立下自己的旗号。

魏蜀吴三分天下，谁能收拾旧山河？这一次，由你来写。`;
