/*
 * Clicks through the options popup as a player would, then checks the managers, the windows that
 * follow and what a reopened popup shows. VisitTest has brought a newcomer to the lobby before a
 * test starts; Open leads from there to the popup and Find reads its parts. Clicks need a moment
 * to take effect, so the tests step the app after them, and wait for a condition where the server
 * has to answer first.
 */
using Tests.Game.Stage;

namespace Tests.Game.Account;

/// <summary>What a player can do in the options, with a real server behind them.</summary>
public sealed class OptionTests : VisitTest
{
    [Fact]
    public void WhatIsSwitchedOffStaysSo()
    {
        UIOptionPopup options = Open();
        visit.Click(options, "sound/switch");
        visit.Click(options, "tabs/game");
        visit.Click(options, "notices/switch");
        // IsManage turns only some time after the click, so the popup is not closed before that;
        // the checks below rely on the finished change.
        visit.WaitFor(() => !PushManager.Instance.IsManage, "the server's consent");
        options.OnClose();
        visit.App.StepFor(1);

        options = Open();
        visit.Click(options, "tabs/account");
        Assert.True(SoundManager.Instance.mIsFXSoundMute);
        // Only the sound switch was clicked, so music that is still on shows that the two are kept
        // apart.
        Assert.Equal((false, true), (Find<Toggle>(options, "sound/switch").On, Find<Toggle>(options, "music/switch").On));
        Assert.Equal((false, false), (PushManager.Instance.IsNight, PushManager.Instance.IsHeartFull));
        // An empty list passes, and so does one that holds just "night"; any other topic that is
        // left fails.
        Assert.DoesNotContain(PushManager.Instance.Topics, topic => topic != "night");
    }

    [Fact]
    public void WhatIsSwitchedOffWithoutTheTownStaysSoWithIt()
    {
        // The line is cut before local mode begins, so nothing done in this visit can reach the
        // world.
        visit.IsCut = true;
        LocalModeManager.Instance.SetLocalMode();
        visit.WaitFor(() => StageGame.Open<UIWindowDialogOffline>() != null, "the notice");
        visit.App.StepFor(0.5f);
        visit.Click(StageGame.Open<UIWindowDialogOffline>()!, "confirm");
        visit.App.StepFor(0.5f);
        UIOptionPopup options = Open();
        visit.Click(options, "tabs/game");
        visit.Click(options, "notices/switch");
        // No answer can come over the cut line, so the switch turns only when the game stops
        // waiting for one.
        visit.WaitFor(() => !PushManager.Instance.IsManage, "the end of the waiting");

        // The new visit has a line of its own that is not cut, but the same folder and world. The
        // choice made offline must therefore survive a login at which the server answers.
        ComeBackAfter(TimeSpan.FromMinutes(1));
        Assert.False(PushManager.Instance.IsManage);
    }

    [Fact]
    public void TheGameSpeaksTheNewLanguageAtOnce()
    {
        UIOptionPopup options = Open();
        visit.Click(options, "tabs/game");
        visit.Click(options, "language/change");
        visit.Click(options, "languages/kr");
        visit.App.StepFor(0.5f);
        StageGame.Open<UIWindowDialogCommon>()!.OnConfirmClick();
        // Lobby is null while the curtain is down, touches are locked or another window is on top.
        // Seeing it null first keeps a lobby that is still up from satisfying the next wait.
        visit.WaitFor(() => visit.Lobby == null, "the way out");
        visit.WaitFor(() => visit.Lobby != null, "the lobby");

        options = Open();
        Assert.Equal("설정", Find<Label>(options, "frame/ribbon/title").Text);
        visit.Click(options, "tabs/game");
        visit.Click(options, "language/change");
        Assert.True(options.Node.FindChildRecursively("languages/kr/chosen")!.Active);
    }

    [Fact]
    public void ALinkedTownIsFoundAgainAfterALogout()
    {
        long player = UserManager.Instance.GetUserKey();
        // With a free name there would be something else to see on the page.
        UserManager.Instance.SetNickNameChangeCount(1);
        UIOptionPopup options = Open();
        // The badge is lit by the missing link alone, as the name change was used up above; that
        // is why it must go out once Google is linked.
        Assert.True(options.mBadge!.Active);
        visit.Click(options, "google/link");
        visit.WaitFor(() => AuthenticationManager.Instance.IsConnectedPlatform(LoginType.GooglePlay), "the link");
        visit.App.StepFor(1);
        Assert.False(options.Node.FindChildRecursively("google_dot")!.Active);
        Assert.False(options.mBadge!.Active);
        visit.Click(options, "log_out");
        visit.App.StepFor(0.5f);
        StageGame.Open<UIWindowDialogCommon>()!.OnConfirmClick();
        visit.WaitFor(() => StageGame.Open<UIWindowLogin>() != null && !UIUtils.IsCurtainDown, "the title");
        // The key is 0 after the logout, so the equal key at the end can only come from loading
        // the town again.
        Assert.Equal(0, UserManager.Instance.GetUserKey());
        visit.App.StepFor(1);
        visit.Click(StageGame.Open<UIWindowLogin>()!, "google");
        // Signing in with the linked account does not enter at once: the town is offered in a
        // popup, and "load" has to be clicked.
        visit.WaitFor(() => StageGame.Open<UIAccountLoadPopup>() != null, "the town that was found");
        visit.App.StepFor(0.5f);
        visit.Click(StageGame.Open<UIAccountLoadPopup>()!, "load");
        visit.WaitFor(() => visit.Lobby != null, "the lobby");
        Assert.Equal(player, UserManager.Instance.GetUserKey());
    }

    [Fact]
    public void WhyATownCantBeLinkedIsSaidOnce()
    {
        visit.Click(Open(), "facebook/link");
        visit.WaitFor(() => StageGame.Open<UIWindowDialogCommon>() != null, "the reason");
        visit.App.StepFor(0.5f);
        UIWindowDialogCommon answer = StageGame.Open<UIWindowDialogCommon>()!;
        // The expected words come from the game's own table, so the check does not depend on the
        // language in use.
        Assert.Equal(GameTableManager.GetText(4800109), answer.mDescription!.Text);
        answer.OnConfirmClick();
        visit.App.StepFor(1);
        // Looks a second after the first dialog was confirmed, so that a repeated reason, as a
        // dialog or as a toast, would have had time to appear.
        Assert.Equal((null, null), (StageGame.Open<UIWindowDialogCommon>(), StageGame.Open<UIWindowToast>()));
    }

    [Fact]
    public void ThatNobodyAnswersIsSaidOnceToo()
    {
        UIOptionPopup options = Open();
        // The world handles both requests, but their replies are thrown away. The counter is read
        // before it drops: 2 and 1 lose an answer, and at 0 the third one arrives.
        visit.LostAnswers = 2;
        visit.Click(options, "google/link");
        WaitFor<UINetworkErrorPopup>();
        Assert.Null(StageGame.Open<UIWindowToast>());
    }

    [Fact]
    public void WhoDeletesHisTownIsAtTheTitleAgain()
    {
        visit.Click(Open(), "delete");
        visit.App.StepFor(0.5f);
        UIWindowWithdraw goodbye = StageGame.Open<UIWindowWithdraw>()!;
        // Typed before "delete" is clicked, and taken from the table so that it fits the language
        // in use.
        goodbye.mInput!.Text = GameTableManager.GetText(1000061);
        visit.Click(goodbye, "delete");
        // The login window can be open while the curtain still hides it, so both conditions are
        // needed.
        visit.WaitFor(() => StageGame.Open<UIWindowLogin>() != null && !UIUtils.IsCurtainDown, "the title");
        Assert.False(UserManager.Instance.IsHaveUserkey());
    }

    [Fact]
    public void AWordAboutThePlayerIsKeptUnlessItIsAFilteredOne()
    {
        UIOptionPopup options = Open();
        TextInput memo = Find<TextInput>(options, "memo");
        memo.Text = "Cake first";
        // The first row of the filter table serves as the forbidden text; setting it must bring
        // back the last accepted memo, "Cake first".
        memo.Text = GameTableManager.Instance.Rows<FilterTable>().First().text;
        Assert.Equal("Cake first", memo.Text);
        // Escape closes the options. The memo's arrival and the popup's end are awaited
        // separately, as either may come first.
        UIEvent.Invoke<EventEscape>();
        visit.WaitFor(() => UserManager.Instance.GetUserMemo() == "Cake first", "the server's consent");
        visit.WaitFor(() => StageGame.Open<UIOptionPopup>() == null, "the end of the options");
    }

    [Fact]
    public void ATownMovesOnlyToAnotherTimeZone()
    {
        UIOptionPopup options = Open();
        visit.Click(options, "tabs/game");
        // The device's zone has not been changed yet, so there is nowhere to move and the button
        // stays hidden.
        Assert.False(Offer().mMoveButton!.Active);
        UIEvent.Invoke<EventEscape>();
        visit.App.StepFor(0.5f);
        // One Escape closes just the topmost window: the zone popup is gone and the very same
        // options popup is still there.
        Assert.Equal((null, options), (StageGame.Open<UITimeZonePopup>(), StageGame.Open<UIOptionPopup>()));

        // Changed while the zone popup is closed; Offer then opens it anew, and this time the move
        // button can be clicked.
        visit.App.Device.Zone = TimeZoneInfo.FindSystemTimeZoneById("Asia/Seoul");
        visit.Click(Offer(), "move");
        visit.WaitFor(() => UserManager.Instance.GetUserTimeZone() == "Asia/Seoul", "the new midnight");

        UITimeZonePopup Offer()
        {
            visit.Click(options, "zone/change");
            return WaitFor<UITimeZonePopup>();
        }
    }

    [Fact]
    public void TheDoorsOfHelpOpen()
    {
        UIOptionPopup options = Open();
        visit.Click(options, "tabs/support");
        visit.Click(options, "gems");
        visit.WaitFor(() => StageGame.Open<UIAssetInfoPopup>() != null, "the gems");
        UIAssetInfoPopup gems = StageGame.Open<UIAssetInfoPopup>()!;
        // A newcomer has bought nothing, so the free count must equal all his diamonds and the
        // paid count must be 0.
        Assert.Equal(
            $"{InventoryManager.Instance.GetGoodsQuantity(GoodsType.Diamond)}, 0", $"{gems.mFreeDiamondCount!.Text}, {gems.mPaidDiamondCount!.Text}");
        gems.Close();
        visit.App.StepFor(0.5f);
        Look<UIServiceCenterPopup>("write");
        Look<UICouponPopup>("coupon");
        Look<UIHousePaper>("terms");
        Look<UIHousePaper>("privacy");

        // There is no wait between click and Close, so a window that has not opened by then fails
        // with a null reference. Closing it also matters for the next door: "terms" and "privacy"
        // both open a UIHousePaper and could not be told apart otherwise.
        void Look<T>(string door) where T : UIBaseWindow
        {
            visit.Click(options, door);
            StageGame.Open<T>()!.Close();
            visit.App.StepFor(0.5f);
        }
    }

    private static T Find<T>(UIBaseWindow window, string node) where T : Component => window.Node.FindChildRecursively(node)!.Get<T>()!;

    /// <summary>Even somebody who has won nothing yet finds them.</summary>
    private UIOptionPopup Open()
    {
        // Works only from an uncovered lobby, since Lobby is null while another window is on top.
        // Close the popup and step the app before calling this again.
        visit.Click(visit.Lobby!, "more");
        visit.App.StepFor(0.5f);
        visit.Click(visit.Lobby!, "options");
        visit.App.StepFor(0.5f);
        return StageGame.Open<UIOptionPopup>()!;
    }
}
