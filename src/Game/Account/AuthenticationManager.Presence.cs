namespace Game.Account;

// Whether anybody plays. Whoever leaves takes along all that was asked for him: its answers would find the next player, or nobody.
public sealed partial class AuthenticationManager
{
    /// <summary>Whoever played has left, and nobody has come since.</summary>
    public bool HasLeft { get; private set; }

    /// <summary>The player is on his way out. From now on nothing is asked for him, and no answer comes.</summary>
    public void Leave()
    {
        HasLeft = true;
        WebManager.Instance.DropAll();
        (lastQuestion, newWay, mCallbackOnRelogin) = (null, null, null);
        LocalModeManager.IsTryingConnectOnline = false;
    }

    /// <summary>Somebody plays, with the server or without it.</summary>
    public void Arrive() => HasLeft = false;
}
