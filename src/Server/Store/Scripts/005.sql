CREATE TABLE guild (
    id INTEGER PRIMARY KEY AUTOINCREMENT, name TEXT NOT NULL, folded TEXT NOT NULL UNIQUE, badge INTEGER NOT NULL, leader INTEGER NOT NULL,
    memo TEXT NOT NULL, notice TEXT NOT NULL, joinLv INTEGER NOT NULL, joinType INTEGER NOT NULL, language INTEGER NOT NULL
);

-- Nobody is in two guilds, nor waits for one while he is in another.
CREATE TABLE member (player INTEGER PRIMARY KEY, guild INTEGER NOT NULL, isWaiting INTEGER NOT NULL, point INTEGER NOT NULL, time INTEGER NOT NULL);
CREATE INDEX member_guild ON member (guild);

-- What is written on a guild's board. Who gives a heart answers the line that asked for it.
CREATE TABLE line (
    id INTEGER PRIMARY KEY AUTOINCREMENT, guild INTEGER NOT NULL, player INTEGER NOT NULL, type INTEGER NOT NULL, msg TEXT NOT NULL,
    time INTEGER NOT NULL, answers INTEGER NOT NULL
);
CREATE INDEX line_guild ON line (guild, id);
