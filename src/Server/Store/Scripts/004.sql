-- How many steps of a season's challenge each player has won, and when he won the last. Seasons are known by their end.
CREATE TABLE score (season INTEGER, player INTEGER, steps INTEGER NOT NULL, time INTEGER NOT NULL, PRIMARY KEY (season, player)) WITHOUT ROWID;
