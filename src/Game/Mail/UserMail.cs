namespace Game.Mail;

/// <summary>The player's mailbox.</summary>
public sealed class UserMail
{
    /// <summary>Letters that wait at the server.</summary>
    public int mMailTotalCount;

    /// <summary>Those that were fetched.</summary>
    public List<Letter> mMailList = [];

    /// <summary>Whether the server has told how many there are.</summary>
    public bool mIsReceivedMailInfo;
    public bool mIsHaveUnreadMail;
}
