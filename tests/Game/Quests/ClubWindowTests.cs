/*
 * Walks through the partner club in one visit: a free draw, the club's window, connecting an
 * account, claiming the first task and scrolling to the last one. Steps that depend on an answer
 * wait for it, as the next one reads what that answer changed.
 */
using Tests.Game.Account;
using Tests.Game.Stage;

namespace Tests.Game.Quests;

/// <summary>The partner club, from the first question to the first points, with a real server behind it.</summary>
public sealed class ClubWindowTests : VisitTest
{
    private const int DRAW = 3;

    [Fact]
    public void AMemberTakesHisPoints()
    {
        bool hasDrawn = false;
        WebManager.Instance.RequestShopFreeGacha(_ => hasDrawn = true);
        visit.WaitFor(() => hasDrawn, "a helper");
        UIUtils.ShortcutsUI(Shortcuts.KUVOQUEST);
        visit.Click(WaitFor<UIWindowDialogCommon>(), "confirm");
        UIWindowKuvoQuest club = WaitFor<UIWindowKuvoQuest>();
        // The platform is already connected while the club still shows its first state, so the two
        // connections are separate things.
        Assert.True(AuthenticationManager.Instance.IsConnectedPlatform());
        Assert.Equal([true, false], club.mStateGroup.Select(group => group.Active));

        visit.Click(club, "guest");
        UIKuvoConnectPopup form = WaitFor<UIKuvoConnectPopup>();
        (form.mId!.Text, form.mPassword!.Text) = ("marzipan@pundle.town", "secret");
        visit.Click(form, "connect");
        visit.WaitFor(() => form.mGroup[1].Active, "the club's welcome");
        visit.App.StepFor(0.5f);
        visit.Click(form, "ok");
        visit.App.StepFor(0.5f);
        Assert.Equal([false, true], club.mStateGroup.Select(group => group.Active));
        Assert.Contains("marzipan@pundle.town", club.mAccount!.Text);

        Node first = club.mKuvoQuestList!.GetItemObject(0)!;
        // The expected text is looked up under DRAW, which ties the first row to that task and not
        // to a fixed wording.
        Assert.Equal(GameTableManager.GetText(GameTableManager.Instance.FindTable<KuvoQuestTable>()![DRAW].desc), first.Get<UIScrollItemKuvoQuest>()!.mDesc!.Text);
        Assert.True(Touch.Click(first.FindChildRecursively("claim")!));
        visit.WaitFor(() => club.mPoint!.Text == "30", "the points");
        visit.App.StepFor(0.5f);
        // The last row is read only after the list was moved to it and had a second to settle.
        int last = club.mKuvoQuestList.GetItemCount - 1;
        club.mKuvoQuestList.SetFocus(last, strength: 100);
        visit.App.StepFor(1);
        Assert.True(club.mKuvoQuestList.GetItemObject(last)!.Get<UIScrollItemKuvoQuest>()!.mObjects[2].Active);
    }
}
