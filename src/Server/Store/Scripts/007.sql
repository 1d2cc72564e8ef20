-- Neighbours have moved, and their guilds with them. No player could get into one before, nor make friends.
DELETE FROM friend;
DELETE FROM guild;
DELETE FROM member;
DELETE FROM line;
DELETE FROM boss;
DELETE FROM hit;
