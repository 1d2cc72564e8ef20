namespace Game.Mail;

/// <summary>The player's letters.</summary>
public static class MailRecord
{
    extension(UserManager user)
    {
        private UserMail Mails => user.Data.mMail;

        public int GetMailTotalCount() => user.Mails.mMailTotalCount;
        public int GetMailListCount() => user.Mails.mMailList.Count;
        public bool GetIsHaveUnreadMail() => user.Mails.mIsHaveUnreadMail;

        /// <summary>Whether the server has told how many letters there are.</summary>
        public bool GetIsReceivedMailInfo() => user.Mails.mIsReceivedMailInfo;

        public void MailClear()
        {
            user.Mails.mMailList.Clear();
            user.Mails.mMailTotalCount = 0;
        }

        public void SetMailTotalCount(int totalCount)
        {
            user.Mails.mMailTotalCount = totalCount;
            user.Mails.mIsReceivedMailInfo = true;
            user.SetIsHaveUnreadMail(totalCount > 0);
        }

        /// <summary>Something came by mail.</summary>
        public void AddMailTotalCount(int count = 1)
        {
            user.Mails.mMailTotalCount += count;
            user.SetIsHaveUnreadMail(true);
        }

        public void SetIsHaveUnreadMail(bool isHave)
        {
            user.Mails.mIsHaveUnreadMail = isHave;
            UIEvent.Invoke<EventMailBadge>();
        }

        /// <summary>The letter at a place of the list; an empty one when there is none.</summary>
        public Letter GetMail(int index) => user.Mails.mMailList.ElementAtOrDefault(index);

        /// <summary>The letter with an id; an empty one when there is none.</summary>
        public Letter GetMail(long mailID) => user.Mails.mMailList.Find(mail => mail.id == mailID);
        public void AddMail(Letter info) => user.Mails.mMailList.Add(info);
        public void RemoveMail(Letter info) => user.Mails.mMailList.Remove(info);
        public void RemoveMail(long index) => user.RemoveMail(user.GetMail(index));

        /// <param name="sort">0 puts the newest first; else the one that lapses soonest.</param>
        public void MailSort(int sort) => user.Mails.mMailList = [..
            (sort == 0 ? user.Mails.mMailList.OrderByDescending(mail => mail.arrived) : user.Mails.mMailList.OrderBy(mail => mail.expire))
            .ThenByDescending(mail => mail.itemId)];
    }

    [Hears]
    private static void Hear(RSUserLobbyPacketBody lobby) => UserManager.Instance.SetMailTotalCount(lobby.mailCount);
}
