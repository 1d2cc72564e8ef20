using Server.Store;

namespace Server.Mail;

/// <summary>A player's letters. Others may put some in at any time.</summary>
internal static class MailBook
{
    private const string FIELDS = "id, type, item AS itemId, quantity, title, content, sender, arrived, expire";
    private const string MINE = "FROM mail WHERE player = @Key AND expire > @Now";
    private const int PAGE = 30;

    /// <summary>A lapsed letter is thrown away after so many newer ones. Until then the clock may turn out to have been wrong.</summary>
    private const int KEPT = 100;

    /// <summary>The content of such a letter is the guild's id.</summary>
    private const short INVITATION = (short)MailType.INVITE_GUILD;
    private const short MESSAGE = (short)MailType.USER_MESSAGE;
    [TextId] private const int TEXT_INVITATION = 1001024;

    extension(Call call)
    {
        public int CountLetters() => call.Database.QueryFirst<int>($"SELECT COUNT(*) {MINE}", new { call.Citizen.Key, call.Now });

        /// <param name="known">How many letters come before the page.</param>
        public Letter[] ReadLetters(bool byEnd, int known) => call.Read(
            $"{MINE} ORDER BY {(byEnd ? "expire" : "arrived DESC")}, item DESC, id LIMIT {PAGE} OFFSET @known", new { call.Citizen.Key, call.Now, known });

        public Letter[] ReadAllLetters() => call.Read($"{MINE} ORDER BY id", new { call.Citizen.Key, call.Now });

        public Letter? FindLetter(long id) => call.Read($"{MINE} AND id = @id", new { call.Citizen.Key, call.Now, id }) is [var letter] ? letter : null;

        /// <summary>Opens letters that are all alike.</summary>
        /// <returns>How many there were.</returns>
        public int OpenLetters(int item, int title, int most) => call.Database.Execute(
            $"DELETE FROM mail WHERE id IN (SELECT id {MINE} AND item = @item AND quantity = 1 AND title = @title ORDER BY expire LIMIT @most)",
            new { call.Citizen.Key, call.Now, item, title, most });

        public void RemoveLetter(long id) => call.Database.Execute("DELETE FROM mail WHERE id = @id", new { id });

        /// <summary>Sends something by mail that the player is to take himself.</summary>
        /// <param name="title">A text.</param>
        public RewardItem Mail(int item, int quantity, int title, int days)
        {
            call.MailTo(call.Citizen.Key, item, quantity, title, days);
            return new RewardItem { itemId = item, quantity = quantity, byMail = 1 };
        }

        /// <summary>Sends something in a letter that is named after it.</summary>
        public RewardItem Mail(int item, int quantity, int days) => call.Mail(item, quantity, call.NameOf(item), days);

        public int NameOf(int item) => call.Tables.FindNullableData<ItemTable>(item)?.name ?? 0;

        /// <inheritdoc cref="Mail(Call, int, int, int, int)"/>
        public void MailTo(long player, int item, int quantity, int title, int days) =>
            call.Post(new Letter { itemId = item, quantity = quantity, title = title, content = "" }, player, days);

        /// <summary>Asks somebody into a guild, whose crest stands on the letter.</summary>
        public void InviteTo(long player, long guild, int days)
        {
            string content = $"{guild}";
            // However often a guild asks, one letter waits.
            call.Database.Execute("DELETE FROM mail WHERE player = @player AND type = @INVITATION AND content = @content", new { player, INVITATION, content });
            call.Post(
                new Letter
                {
                    type = INVITATION, title = TEXT_INVITATION, sender = call.Citizen.Key, content = content,
                    quantity = call.Database.QueryFirst<int>("SELECT badge FROM guild WHERE id = @guild", new { guild }),
                }, player, days);
        }

        /// <summary>Messages of this player that somebody hasn't put away yet.</summary>
        public int CountLettersTo(long player) => call.Database.QueryFirst<int>(
            "SELECT COUNT(*) FROM mail WHERE player = @player AND type = @MESSAGE AND sender = @Key AND expire > @Now",
            new { player, MESSAGE, call.Citizen.Key, call.Now });

        public void WriteTo(long player, string message, int days) =>
            call.Post(new Letter { type = MESSAGE, sender = call.Citizen.Key, content = message }, player, days);

        private void Post(Letter letter, long player, int days) => call.Database.Execute(
            """
            DELETE FROM mail WHERE player = @player AND expire <= @Now
                AND id <= (SELECT id FROM mail WHERE player = @player ORDER BY id DESC LIMIT 1 OFFSET @KEPT);
            INSERT INTO mail (player, type, item, quantity, title, content, sender, arrived, expire)
            VALUES (@player, @type, @itemId, @quantity, @title, @content, @sender, @Now, @Now + @days * 86400)
            """,
            new { player, call.Now, days, KEPT, letter.type, letter.itemId, letter.quantity, letter.title, letter.content, letter.sender });

        private Letter[] Read(string query, object values) =>
            [.. call.Database.Query<Row>($"SELECT {FIELDS} {query}", values).Select(it => it.ToLetter())];
    }

    private sealed record Row(
        long Id, long Type, long ItemId, long Quantity, long Title, string Content, long Sender, long Arrived, long Expire)
    {
        public Letter ToLetter() => new()
        {
            id = Id, type = (short)Type, itemId = (int)ItemId, quantity = (int)Quantity, title = (int)Title, content = Content,
            sender = Sender, arrived = Arrived, expire = Expire,
        };
    }
}
