using Server.Player;
using Server.Requests;
using Letter = Shared.Packets.Mail;

namespace Server.Mail;

/// <summary>Lets a player read his letters and take what lies in them.</summary>
internal static class MailBox
{
    /// <summary>An item that stands for a helper of the player's choice.</summary>
    private const short CHOICE = 2;

    [Operation("api/mail/all")]
    public static RSMailListPacketBody List(Call call, RQMailListPacketBody asked) => new()
    {
        count = call.CountLetters(), mails = call.ReadLetters(byEnd: asked.sort != 0, known: Math.Max(0, asked.lastIndex)),
    };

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
        if (call.Tables.FindNullableData<ItemTable>(mail.itemId) is { effect: CHOICE })
            mail.itemId = call.Tables.FindNullableData<ItemTable>(asked.summon) is { invenType: ItemType.Character }
                ? asked.summon
                : throw new Refusal(ResponseError.YOU_DONT_HAVE_CHARACTER);
        reply.received = Take(call, mail);
        return reply;
    }

    private static bool IsForAll(Call call, Letter mail) => call.Tables.FindNullableData<ItemTable>(mail.itemId) is { getAll: not 0 };

    private static RewardItem[] Take(Call call, Letter mail)
    {
        call.RemoveLetter(mail.id);
        return mail.itemId > 0 ? call.GiveAll(mail.itemId, mail.quantity) : [];
    }
}
