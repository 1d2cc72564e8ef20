/*
 * Follows letters from their arrival through the list to their opening, and checks what each
 * gives, when it lapses and that it gives only once. The tests move the town's clock and sign in
 * again, since that is when a player learns what has changed. A letter is named by the id from the
 * mail list, so the list is asked for before a single letter is opened.
 */
using Bench;
using Server.Mail;

namespace Tests.Server.Mail;

public class MailBoxTests : TownTest
{
    private const int DAY = 24 * 3600;

    /// <summary>What the first day brings, as the content has it now.</summary>
    private static readonly LetterPlan[] Welcome = [.. Tables.Own<LetterPlan>().Where(it => it.when == "first day")];

    [Fact]
    public void LettersBringGiftsUntilTheyLapse()
    {
        Visitor fern = new Visitor(world).SignIn();
        Assert.Equal(Welcome.Length, fern.Ask<RSUserLobbyPacketBody>("api/user/lobby", new RQUserLobbyPacketBody()).mailCount);
        var all = fern.Ask<RSMailListPacketBody>("api/mail/all", new RQMailListPacketBody { lastIndex = -1 });
        Assert.Equal((Welcome.Length, Welcome.Length), (all.count, all.mails.Length));

        // Counted before anything is opened. The request below names no letter and so takes all of
        // them at once, except those whose item has a getAll of 0.
        long gold = CountOf(fern, 10);
        // Endless hearts begin when they are taken, so they wait for a hand of their own.
        Assert.Equal(
            Welcome.Select(it => it.item).Where(item => Tables.FindNullableData<ItemTable>(item) is { getAll: not 0 }).Order(),
            fern.Ask<RSMailOpenPacketBody>("api/mail/open", new RQMailOpenPacketBody()).received.Select(it => it.itemId).Order());
        Assert.Equal(gold + 1000, CountOf(fern, 10));
        // Taken from the list fetched earlier; the opening of all has left this letter alone.
        Letter hearts = all.mails.Single(it => it.itemId == 950202);
        RQMailOpenPacketBody open = new() { mailId = hearts.id };
        // Somebody else's letter is refused with the same code as a used one, and stays unopened
        // for its owner.
        Assert.Equal(ResponseError.MAIL_EXPIRED, new Visitor(world, "another device").SignIn().CodeOf("api/mail/open", open));

        // The hour runs from the opening, not from the day the letter came.
        Assert.Equal(clock.Now.ToUnixTimeSeconds() + 3600, Assert.Single(fern.Ask<RSMailOpenPacketBody>("api/mail/open", open).received).expire);
        Assert.Equal(ResponseError.MAIL_EXPIRED, fern.CodeOf("api/mail/open", new RQMailOpenPacketBody { mailId = hearts.id }));
        // Eight starts are more than the five hearts expected below, so the loss would show if
        // they were paid for.
        for (int i = 0; i < 8; i++)
            fern.Ask<PacketBody>("api/stage/start", new RQBStageStartPacketBody { stageId = GameTables.FIRST_STAGE });
        // One second past the hour, so the endless hearts are over when the real ones are counted.
        clock.Pass(3601);
        Assert.Equal(5, fern.SignIn().Known.heart);
    }

    [Fact]
    public void WhoWasAwayIsWelcomedOnce()
    {
        Visitor fern = new Visitor(world).SignIn();
        clock.Pass(8 * DAY);
        // The left side signs in first, so both values come from the same answer.
        Assert.Equal((950100, 3), (fern.SignIn().Known.rtGiftItem, fern.Known.rtGiftQty));
        // No time has passed, and the second sign-in brings no gift.
        Assert.Equal(0, fern.SignIn().Known.rtGiftItem);
    }

    [Fact]
    public void LettersThatOnlyAWrongClockCalledLapsedComeBack()
    {
        Visitor fern = new Visitor(world).SignIn();
        clock.Pass(100 * DAY);
        // All letters of the first day have lapsed by now, and the one that counts came later.
        Assert.Equal(1, fern.SignIn().Ask<RSUserLobbyPacketBody>("api/user/lobby", new RQUserLobbyPacketBody()).mailCount);
        clock.Pass(-100 * DAY);
        // The lapsed letters must still be stored to count again, and the one that came in the
        // meantime stays: hence one more than at the start.
        Assert.Equal(Welcome.Length + 1, fern.SignIn().Ask<RSUserLobbyPacketBody>("api/user/lobby", new RQUserLobbyPacketBody()).mailCount);
    }

    [Fact]
    public void ALetterCanLeaveTheChoiceOfAHelper()
    {
        Visitor fern = new Visitor(world).SignIn();
        clock.Pass(31 * DAY);
        fern.SignIn();
        Letter choice = fern.Ask<RSMailListPacketBody>("api/mail/all", new RQMailListPacketBody()).mails.Single(it => it.itemId == 950250);
        RQMailOpenPacketBody open = new() { mailId = choice.id };
        // The refusal must not use up the letter, for the same id is opened again below with a
        // helper chosen.
        Assert.Equal(ResponseError.YOU_DONT_HAVE_CHARACTER, fern.CodeOf("api/mail/open", open));
        open.summon = 210;
        // The pattern only gives the single item a name, so that two of its fields can be compared
        // at once.
        Assert.Equal((210, 1), Assert.Single(fern.Ask<RSMailOpenPacketBody>("api/mail/open", open).received) is var it ? (it.itemId, it.lv) : default);
        Assert.Equal(ResponseError.MAIL_EXPIRED, fern.CodeOf("api/mail/open", open));
    }

    [Fact]
    public void APackageIsOpenedOnceAndOnlyAChoiceBecomesAnotherLetter()
    {
        const int WELCOME_PACK = 950606, CHOICE = 950250;
        Visitor fern = new Visitor(world).SignIn();
        // What is bought arrives as a letter, so the purchase itself leaves the gems as they are
        // counted below.
        fern.Ask<PacketBody>("api/shop/buy", new RQBShopBuyPacketBody { productId = WELCOME_PACK, orderId = "order 1" });
        var letters = fern.Ask<RSMailListPacketBody>("api/mail/all", new RQMailListPacketBody()).mails;
        long gems = CountOf(fern, 6);

        RewardItem[] got = fern.Ask<RSMailOpenPacketBody>("api/mail/open", new RQMailOpenPacketBody { mailId = letters.Single(it => it.itemId == WELCOME_PACK).id }).received;
        // A byMail other than 0 marks what was sent on as a letter of its own. The rest, such as
        // the 300 gems, is credited at once.
        Assert.Equal([CHOICE], got.Where(it => it.byMail != 0).Select(it => it.itemId));
        Assert.Equal(gems + 300, CountOf(fern, 6));
        Assert.Contains(fern.Ask<RSMailListPacketBody>("api/mail/all", new RQMailListPacketBody()).mails, it => it.itemId == CHOICE);
    }

    [Fact]
    public void TheChoiceOfAHelperAlwaysComesByLetter()
    {
        const int DAY_OF_CHOICE = 28;
        Visitor fern = new Visitor(world).SignIn();
        // Attends on days 1 to 27 and moves on after each, so the call after the loop is the 28th.
        for (int day = 1; day < DAY_OF_CHOICE; day++)
        {
            fern.Ask<PacketBody>("api/user/attend");
            clock.Pass(DAY);
        }
        RewardItem gift = Assert.Single(fern.Ask<RSUserAttendPacketBody>("api/user/attend").received);
        Assert.Equal((950250, 1), (gift.itemId, gift.byMail));
        Assert.Contains(fern.Ask<RSMailListPacketBody>("api/mail/all", new RQMailListPacketBody()).mails, it => it.itemId == gift.itemId);
    }
}
