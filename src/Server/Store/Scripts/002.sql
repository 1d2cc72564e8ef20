-- Purchases for real money by the store's own numbers: each brings its goods once.
CREATE TABLE receipt (id TEXT PRIMARY KEY, player INTEGER NOT NULL, product INTEGER NOT NULL, time INTEGER NOT NULL) WITHOUT ROWID;

-- Members of the partner club by their address, which belongs to one player.
CREATE TABLE club (address TEXT PRIMARY KEY, player INTEGER NOT NULL UNIQUE) WITHOUT ROWID;
