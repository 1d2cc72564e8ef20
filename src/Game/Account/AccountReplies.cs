namespace Game.Account;

/// <summary>What the server last said about the player's account.</summary>
internal sealed class AccountReplies : Singleton<AccountReplies>, IPlayerService
{
    private (int Code, RSFindLoginPacketBody? Account) latest;
    private (int Code, RSFindLoginPacketBody? Account) before;

    /// <summary>The whole player; null after a login that failed.</summary>
    public RSLoginPacketBody? Login { get; private set; }

    /// <summary>How and as whom the player signs in, or has done so.</summary>
    public LoginType Type { get; private set; } = LoginType.None;
    public string Uid { get; private set; } = "";

    /// <summary>The account that was found last.</summary>
    public RSFindLoginPacketBody? Found => latest.Account;

    /// <summary>Whether the server gave the same answer twice: then the player needn't be asked again.</summary>
    public bool IsSameTwice => latest.Code == before.Code && (ResponseError)latest.Code is ResponseError.NOT_FOUND_UDID or ResponseError.ALREADY_DELETE
        || (latest.Account is { } now && before.Account is { } then && now.name == then.name && now.lv == then.lv);

    public void Forget()
    {
        ForgetFound();
        Login = null;
        (Type, Uid) = (LoginType.None, "");
    }

    public void ForgetFound() => latest = before = default;

    public void KeepFound(int code, RSFindLoginPacketBody? account)
    {
        before.Code = latest.Code;
        latest.Code = code;
        if (account != null)
            (before.Account, latest.Account) = (latest.Account, account);
    }

    /// <summary>A login goes out.</summary>
    /// <returns>The account as it was looked up; null when it is being made.</returns>
    public RSFindLoginPacketBody? Begin(LoginType type, string uid)
    {
        (Type, Uid) = (type, uid);
        // The last account that was found needn't be the one that signs in.
        return Found?.uid == uid ? Found : null;
    }

    public void KeepLogin(RSLoginPacketBody? player) => Login = player;
}
