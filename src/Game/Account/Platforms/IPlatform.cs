namespace Game.Account.Platforms;

/// <summary>
/// Somebody outside the game who knows the player. Every question is answered once, from whatever thread.
/// </summary>
public interface IPlatform
{
    /// <summary>Asks the player who he is, if the platform doesn't know yet.</summary>
    /// <param name="typed">What the player typed for it, if anything.</param>
    void SignIn(string typed, Action<PlatformAnswer> callback);

    void SignOut();
}

/// <param name="Token">Proves who the player is; empty when he couldn't sign in.</param>
/// <param name="IsCanceled">He didn't want to.</param>
/// <param name="ErrorText">What to tell him; 0 for nothing in particular.</param>
public readonly record struct PlatformAnswer(string Token = "", bool IsCanceled = false, int ErrorText = 0);

/// <summary>One that can't be reached from here.</summary>
public sealed class AbsentPlatform(int errorText = 0) : IPlatform
{
    public void SignIn(string typed, Action<PlatformAnswer> callback) => callback(new PlatformAnswer(ErrorText: errorText));

    public void SignOut() { }
}
