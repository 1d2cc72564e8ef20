namespace Game.Account;

/// <summary>Signs the player in. Nobody has to yet.</summary>
public sealed class AuthenticationManager : Singleton<AuthenticationManager>
{
    /// <summary>Whether another program asks the player who he is. The game comes back from that by itself.</summary>
    public bool IsDoingPlatformLogin { get; set; }
}
