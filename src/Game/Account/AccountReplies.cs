namespace Game.Account;

/// <summary>What the server last said about the player's account.</summary>
internal sealed class AccountReplies : Singleton<AccountReplies>, IPlayerService
{
    private (int Code, RSFindLoginPacketBody? Account) latest;
    private (int Code, RSFindLoginPacketBody? Account) before;

    /// <summary>The whole player; null after a login that failed.</summary>
    public RSLoginPacketBody? Login { get; private set; }

    /// <summary>The account that was found last.</summary>
    public RSFindLoginPacketBody? Found => latest.Account;

    /// <summary>Whether the server gave the same answer twice: then the player needn't be asked again.</summary>
    public bool IsSameTwice => latest.Code == before.Code && (ResponseError)latest.Code is ResponseError.NOT_FOUND_UDID or ResponseError.ALREADY_DELETE
        || (latest.Account is { } now && before.Account is { } then && now.name == then.name && now.lv == then.lv);

    public void Forget()
    {
        ForgetFound();
        Login = null;
    }

    public void ForgetFound() => latest = before = default;

    public void KeepFound(int code, RSFindLoginPacketBody? account)
    {
        before.Code = latest.Code;
        latest.Code = code;
        if (account != null)
            (before.Account, latest.Account) = (latest.Account, account);
    }

    public void KeepLogin(RSLoginPacketBody? player) => Login = player;
}
