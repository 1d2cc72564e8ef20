using Server.Friends;
using Server.Player;
using Server.Shop;

namespace Server.Mail;

/// <summary>Lets a player read his letters and take what lies in them.</summary>
internal static class MailBox
{
    private const int DAYS_TO_READ = 30;

    /// <summary>How many letters of one friend may lie in a box. More would bury what the player waits for.</summary>
    private const int MOST_OF_A_FRIEND = 10;

    [Operation("api/mail/all")]
    public static RSMailListPacketBody List(Call call, RQMailListPacketBody asked) => new()
    {
        count = call.CountLetters(), mails = call.ReadLetters(byEnd: asked.sort != 0, known: Math.Max(0, asked.lastIndex)),
    };

    /// <summary>Friends write to each other, and nobody else.</summary>
    [Operation("api/mail/send")]
    public static void Write(Call call, RQBMailSendPacketody asked)
    {
        if (string.IsNullOrWhiteSpace(asked.content) || new FriendBook(call).Find(call.Citizen.Key, asked.receiver) is not { IsFriend: > 0 })
            throw new Refusal(ResponseError.NO_FRIEND_REQUEST);
        if (call.CountLettersTo(asked.receiver) >= MOST_OF_A_FRIEND)
            throw new Refusal(ResponseError.NOT_ALLOWED_ACCESS);
        call.WriteTo(asked.receiver, asked.content.Clean(), DAYS_TO_READ);
    }

    [Operation("api/mail/open")]
    public static RSMailOpenPacketBody Open(Call call, RQMailOpenPacketBody asked)
    {
        RSMailOpenPacketBody reply = new() { isPackage = asked.isPackage, isTheme = asked.isTheme };
        if (asked.mailId == 0)
        {
            reply.received = [.. call.ReadAllLetters().Where(letter => IsForAll(call, letter)).SelectMany(letter => Take(call, letter))];
            return reply;
        }
        Letter mail = call.FindLetter(asked.mailId) ?? throw new Refusal(ResponseError.MAIL_EXPIRED);
        if (call.Tables.FindNullableData<ItemTable>(mail.itemId) is { IsHelperOfChoice: true })
            mail.itemId = Choose(call, asked.summon);
        reply.received = Take(call, mail);
        return reply;
    }

    private static bool IsForAll(Call call, Letter mail) => call.Tables.FindNullableData<ItemTable>(mail.itemId) is { getAll: not 0 };

    /// <summary>The helper whom the player chose, if he was offered.</summary>
    private static int Choose(Call call, int helper)
    {
        if (call.Tables.GetItemTable(helper) is not { invenType: ItemType.Character, show: not 0 })
            throw new Refusal(ResponseError.YOU_DONT_HAVE_CHARACTER);
        return call.CanGrow(helper) ? helper : throw new Refusal(ResponseError.ALL_CHARACTER_MAX_LEVEL);
    }

    private static RewardItem[] Take(Call call, Letter mail)
    {
        call.RemoveLetter(mail.id);
        if (mail.itemId <= 0)
            return [];
        // Of a package, only what leaves a choice becomes another letter.
        RewardItem[] received = call.GiveAll(mail.itemId, mail.quantity);
        if (call.IsBought(mail))
            Array.ForEach(received, it => call.NoteBought(it.itemId, it.quantity));
        return received;
    }
}
