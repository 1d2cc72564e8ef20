namespace Tests.Game.Account;

public sealed class LateAnswerTests : VisitTest
{
    /// <summary>The town refuses it, as his session is over, and a new one would begin behind the title.</summary>
    [Theory]
    [InlineData(0.5f)]
    [InlineData(2)]
    public void WhatIsAskedOnTheWayOutSignsNobodyInAgain(float slowness)
    {
        visit.WaitFor(() => UserManager.Instance.IsAtRest, "the end of the greeting");
        AuthenticationManager.Instance.Logout(_ => UIOptionPopup.SendLoginScene());
        visit.WaitFor(() => WebManager.Instance.HasAnswers && UIUtils.IsCurtainDown, "the way out");
        visit.App.Http.Slowness = slowness;
        WebManager.Instance.RequestUserMemo("Hello", callback: null);
        visit.App.StepFor(20);
        Assert.NotNull(visit.Title);
    }

    /// <summary>He was asked whether he means it, and meanwhile the game noticed that his session was over.</summary>
    [Fact]
    public void WhoeverLogsOutDuringARenewalCanSignInAgain()
    {
        visit.WaitFor(() => UserManager.Instance.IsAtRest, "the end of the greeting");
        UserManager.Instance.SetSessionId("over");
        visit.App.Http.Slowness = 1;
        WebManager.Instance.RequestUserMemo("Hello", callback: null);
        visit.App.StepFor(1.1f);
        UIOptionPopup.SendLoginScene();
        visit.App.StepFor(10);
        visit.Click(visit.Title!, "play");
        visit.Click(WaitFor<UIAccountLoadPopup>(), "load");
        visit.WaitFor(() => visit.Lobby != null, "the lobby");
    }
}
