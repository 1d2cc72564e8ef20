/*
 * Starts a visit whose device reports a given country and shows that the terms stand between the
 * title and the account. Reading a paper or pressing Escape gives no user key; only "agree" leads
 * on to the lobby.
 */
using Tests.Game.Stage;

namespace Tests.Game.Account;

/// <summary>Some countries want a newcomer to agree before his account is made.</summary>
public sealed class TermsTests : WorldTest
{
    [Theory]
    [InlineData("KR")]
    [InlineData("DE")]
    public void NobodyEntersWithoutHavingAgreed(string country)
    {
        using Visit visit = new(world, folder, () => App.Current.Device.Country = country);
        visit.WaitFor(() => visit.Title != null, "the title");
        visit.Click(StageGame.Open<UIWindowLogin>()!, "play");
        visit.WaitFor(() => StageGame.Open<UITermsOfServicePopup>() != null, "the terms");
        visit.App.StepFor(1);
        UIEvent.Invoke<EventEscape>();
        visit.App.StepFor(1);
        // Fetched after the Escape, so the clicks below also prove that the terms did not close.
        UITermsOfServicePopup terms = StageGame.Open<UITermsOfServicePopup>()!;
        visit.Click(terms, "privacy");
        visit.App.StepFor(0.5f);
        StageGame.Open<UIHousePaper>()!.Close();
        visit.App.StepFor(0.5f);
        Assert.False(UserManager.Instance.IsHaveUserkey());

        visit.Click(terms, "agree");
        visit.WaitFor(() => visit.Lobby != null, "the lobby");
        // Agreeing leaves both kinds of notices switched on.
        Assert.True(PushManager.Instance is { IsManage: true, IsNight: true });
    }
}
