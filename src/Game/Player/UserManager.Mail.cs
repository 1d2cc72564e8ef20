using Letter = Shared.Packets.Mail;

namespace Game.Player;

// The player's letters.
public sealed partial class UserManager
{
    private UserMail Mails => Data.mMail;

    public int GetMailTotalCount() => Mails.mMailTotalCount;
    public int GetMailListCount() => Mails.mMailList.Count;
    public bool GetIsHaveUnreadMail() => Mails.mIsHaveUnreadMail;

    /// <summary>Whether the server has told how many letters there are.</summary>
    public bool GetIsReceivedMailInfo() => Mails.mIsReceivedMailInfo;

    public void MailClear()
    {
        Mails.mMailList.Clear();
        Mails.mMailTotalCount = 0;
    }

    public void SetMailTotalCount(int totalCount)
    {
        Mails.mMailTotalCount = totalCount;
        Mails.mIsReceivedMailInfo = true;
        SetIsHaveUnreadMail(totalCount > 0);
    }

    /// <summary>Something came by mail.</summary>
    public void AddMailTotalCount(int count = 1)
    {
        Mails.mMailTotalCount += count;
        SetIsHaveUnreadMail(true);
    }

    public void SetIsHaveUnreadMail(bool isHave)
    {
        Mails.mIsHaveUnreadMail = isHave;
        UIEvent.Invoke<EventMailBadge>();
    }

    /// <summary>The letter at a place of the list; an empty one when there is none.</summary>
    public Letter GetMail(int index) => Mails.mMailList.ElementAtOrDefault(index);

    /// <summary>The letter with an id; an empty one when there is none.</summary>
    public Letter GetMail(long mailID) => Mails.mMailList.Find(mail => mail.id == mailID);
    public void AddMail(Letter info) => Mails.mMailList.Add(info);
    public void RemoveMail(Letter info) => Mails.mMailList.Remove(info);
    public void RemoveMail(long index) => RemoveMail(GetMail(index));

    /// <param name="sort">0 puts the newest first; else the one that lapses soonest.</param>
    public void MailSort(int sort) => Mails.mMailList = [..
        (sort == 0 ? Mails.mMailList.OrderByDescending(mail => mail.arrived) : Mails.mMailList.OrderBy(mail => mail.expire))
        .ThenByDescending(mail => mail.itemId)];
}
