/*
 * Tests AuthenticationManager and the login window against platforms that misbehave. The
 * constructor stops at the title and puts one Friend in place of both the Facebook platform and
 * the identity service, so a test decides when and how each of them answers. Results of a sign-in
 * gather in answers, whose length shows how often the callback ran.
 */
using Game.Account.Platforms;
using Tests.Game.Stage;

namespace Tests.Game.Account;

/// <summary>Platforms and the service that vouches for their players answer late, wrongly or never.</summary>
public sealed class PlatformSignInTests : WorldTest
{
    private readonly Visit visit;
    private readonly Friend friend = new();
    private readonly List<bool> answers = [];

    public PlatformSignInTests()
    {
        visit = new Visit(world, folder);
        visit.WaitFor(() => StageGame.Open<UIWindowLogin>() != null, "the title");
        PlatformList platforms = visit.App.Service<PlatformList>();
        platforms[LoginType.Facebook] = friend;
        platforms.Identity = friend;
    }

    [Fact]
    public void WhoeverSaysNothingIsGivenUpAndNotHeardLater()
    {
        AuthenticationManager.Instance.PlatformLogin(LoginType.Facebook, answers.Add);
        visit.App.StepFor(29);
        // Nothing has come after 29 seconds and a single false after 31, so the limit lies between
        // the two.
        Assert.Empty(answers);
        visit.App.StepFor(2);
        Assert.Equal([false], answers);

        // The late proof is a good one, yet the list must stay as it is: a sign-in that was given
        // up may not report a second time.
        friend.Vouch!(new Identity("me", "proof"));
        visit.App.StepFor(1);
        Assert.Equal([false], answers);
    }

    [Fact]
    public void AWorthlessTokenIsTriedOnceAndThenThePlayerIsAsked()
    {
        friend.IsQuick = true;
        AuthenticationManager.Instance.SetLatestLoginInfo(LoginType.Facebook, "me");
        AuthenticationManager.SetPlatformToken(LoginType.Facebook, "old");

        AuthenticationManager.Instance.PlatformLogin(LoginType.Facebook, answers.Add);
        visit.App.StepFor(1);

        Assert.Equal([true], answers);
        // The stored "old" is refused with null, which leads to the platform's SignIn; that yields
        // "new", and the service accepts it.
        Assert.Equal(["old", "new"], friend.Seen);
        Assert.Equal("new", AuthenticationManager.GetPlatformToken(LoginType.Facebook));
        // The manager returns "new" while the raw preference does not contain it, so the token is
        // not kept as plain text.
        Assert.DoesNotContain("new", visit.App.Preferences.Text(LocalPrefs.PREFS_STRING_LATEST_PLATFORM_TOKEN_FACEBOOK));
    }

    [Fact]
    public void WhoeverHearsThatNobodyAnswersIsNotAskedToTryAgain()
    {
        visit.App.Service<PlatformList>()[LoginType.Facebook] = new AbsentPlatform(4800109);

        StageGame.Open<UIWindowLogin>()!.OnLogInFacebook();
        visit.WaitFor(() => StageGame.Open<UIWindowDialogCommon>() != null, "the reason");
        visit.App.StepFor(1);
        // Back dismisses the reason; a second later no dialog may have taken its place.
        Touch.Back();
        visit.App.StepFor(1);

        Assert.Null(StageGame.Open<UIWindowDialogCommon>());
    }

    public override void Dispose()
    {
        // The visit goes first, because the base class disposes the world and deletes the folder
        // it uses.
        visit.Dispose();
        base.Dispose();
    }

    /// <summary>Knows the player as "new", from a thread of its own.</summary>
    private sealed class Friend : IPlatform, IIdentityService
    {
        public List<string> Seen { get; } = [];
        public bool IsQuick { get; set; }
        public Action<Identity?>? Vouch { get; private set; }

        /// <summary>
        /// The callback runs on a pool thread while the caller blocks in Wait, so a callback that
        /// waited for the caller's thread would never end.
        /// </summary>
        public void SignIn(string typed, Action<PlatformAnswer> callback) => Task.Run(() => callback(new PlatformAnswer("new"))).Wait();

        public void SignIn(LoginType loginType, string token, Action<Identity?> callback)
        {
            Seen.Add(token);
            Vouch = callback;
            if (IsQuick)
                callback(token == "new" ? new Identity("me", "proof") : null);
        }

        public void SignOut() { }
    }
}
