-- What the world knows about itself.
CREATE TABLE world (name TEXT PRIMARY KEY, value BLOB NOT NULL) WITHOUT ROWID;

-- Names are unique in whatever letter case; "folded" is null as long as there is none.
-- The state is a JSON record of everything that only concerns the player himself.
CREATE TABLE player (
    key INTEGER PRIMARY KEY AUTOINCREMENT,
    name TEXT NOT NULL,
    folded TEXT UNIQUE,
    finalStage INTEGER NOT NULL,
    hardStage INTEGER NOT NULL,
    visit INTEGER NOT NULL,
    changes INTEGER NOT NULL,
    state BLOB NOT NULL
);

-- The last request that changed something, and what was said to it.
CREATE TABLE answer (player INTEGER PRIMARY KEY, print BLOB NOT NULL, no INTEGER NOT NULL, reply BLOB NOT NULL);

CREATE TABLE login (kind INTEGER, uid TEXT, player INTEGER NOT NULL, PRIMARY KEY (kind, uid)) WITHOUT ROWID;
CREATE INDEX login_player ON login (player);

-- Devices by their print. Each knows how its player signed in there last.
CREATE TABLE device (
    print BLOB, player INTEGER, kind INTEGER NOT NULL, uid TEXT NOT NULL, seen INTEGER NOT NULL, PRIMARY KEY (print, player)
) WITHOUT ROWID;

CREATE TABLE mail (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    player INTEGER NOT NULL,
    type INTEGER NOT NULL,
    item INTEGER NOT NULL,
    quantity INTEGER NOT NULL,
    title INTEGER NOT NULL,
    content TEXT NOT NULL,
    sender INTEGER NOT NULL,
    arrived INTEGER NOT NULL,
    expire INTEGER NOT NULL
);
CREATE INDEX mail_player ON mail (player, expire);
