using Bench;
using Tests.Game.Account;

namespace Tests.Game.Mail;

/// <summary>More letters than fit on a page, with a real server behind them.</summary>
public sealed class MailWindowTests : VisitTest
{
    private const int INVITATIONS = 40;

    private static Letter[] Known => [.. Enumerable.Range(0, UserManager.Instance.GetMailListCount()).Select(UserManager.Instance.GetMail)];

    [Fact]
    public void WhatLapsesFirstIsFoundThoughItWasOnALaterPage()
    {
        long first = clock.Now.ToUnixTimeSeconds();
        for (int i = 0; i < INVITATIONS; i++)
        {
            // One guild's letters would take the place of each other.
            Visitor host = new Visitor(world, $"device {i}").SignIn();
            long guild = host.Ask<RSGuildCreatePacketBody>("api/department/create", new RQGuildCreatePacketBody { name = $"Guild {i}", badge = 1 }).departmentId;
            host.Ask<PacketBody>("api/department/invite", new RQGuildInvitePacketBody { id = guild, inviteuserKey = UserManager.Instance.GetUserKey() });
            clock.Pass(1);
        }
        UIUtils.ShortcutsUI(Shortcuts.MAIL);
        UIWindowMail mail = WaitFor<UIWindowMail>();
        int total = UserManager.Instance.GetMailTotalCount();
        Assert.InRange(Known.Length, 1, total - 1);
        Assert.DoesNotContain(Known, letter => letter.arrived == first);

        mail.mSortRemainToggles!.On = true;
        visit.App.StepFor(0.5f);
        Assert.Equal(first, Known[0].arrived);

        mail.mMailList!.mOnScrollOff!(UIListView.Side.Bottom);
        visit.WaitFor(() => Known.Length == total, "the other letters");
        Assert.Equal(total, Known.DistinctBy(letter => letter.id).Count());
        Assert.All(Known.Where(letter => letter.type == (short)MailType.INVITE_GUILD), letter => Assert.NotEqual(0, letter.title));
    }

    /// <summary>The list that the window asks for next gets no answer either.</summary>
    [Fact]
    public void ALetterOpenedOnceMoreAfterNoAnswerGivesWhatLayInIt()
    {
        UIUtils.ShortcutsUI(Shortcuts.MAIL);
        UIWindowMail mail = WaitFor<UIWindowMail>();
        Letter letter = Known.First(it => it.itemId == (int)GoodsType.Gold);
        long coins = InventoryManager.Instance.GetGoodsQuantity(GoodsType.Gold);
        visit.LostAnswers = 4;
        visit.Asked.Clear();

        mail.OnReceiveItem(letter.id);
        WaitFor<UINetworkErrorPopup>().Close();
        visit.App.StepFor(1);
        mail.OnReceiveItem(letter.id);
        WaitFor<UIRewardSinglePopUp>();
        visit.App.StepFor(1);

        // He has heard everything, and needn't wait for a new session.
        Assert.DoesNotContain("account/login", visit.Asked);
        Assert.Null(Visit.Open<UIWindowDialogCommon>());
        Assert.Equal(coins + letter.quantity, InventoryManager.Instance.GetGoodsQuantity(GoodsType.Gold));
        Assert.DoesNotContain(Known, it => it.id == letter.id);
    }
}
