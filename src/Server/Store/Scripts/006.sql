-- The bosses that guilds fight, and what was taken from them. Seasons are known by their end.
CREATE TABLE boss (
    id INTEGER PRIMARY KEY AUTOINCREMENT, guild INTEGER NOT NULL, season INTEGER NOT NULL, kind INTEGER NOT NULL, lv INTEGER NOT NULL,
    stage INTEGER NOT NULL, damage INTEGER NOT NULL, summoner INTEGER NOT NULL, created INTEGER NOT NULL, expire INTEGER NOT NULL
);
CREATE INDEX boss_guild ON boss (guild, season);

CREATE TABLE hit (
    boss INTEGER, player INTEGER, damage INTEGER NOT NULL, fights INTEGER NOT NULL, isRewarded INTEGER NOT NULL, PRIMARY KEY (boss, player)
) WITHOUT ROWID;
