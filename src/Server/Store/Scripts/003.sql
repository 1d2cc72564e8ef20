-- What one player has with another: he asked for his friendship, or has it. Friends have a row each.
-- "sent" is when he last sent a heart, "taken" when he last took one of the other.
CREATE TABLE friend (
    player INTEGER, other INTEGER, isFriend INTEGER NOT NULL, time INTEGER NOT NULL, sent INTEGER NOT NULL, taken INTEGER NOT NULL,
    PRIMARY KEY (player, other)
) WITHOUT ROWID;
CREATE INDEX friend_other ON friend (other, isFriend);
