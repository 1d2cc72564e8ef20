namespace Game.Mail;

/// <summary>What the server is asked about letters.</summary>
public static class MailRequests
{
    private const int FIRST_PAGE = -1;

    extension(WebManager web)
    {
        /// <param name="index">How many letters are known already; -1 begins anew.</param>
        public void RequestMailList(int index, short sortType, Action<RSCallBackData>? callback) => web.Send<RSMailListPacketBody>(
            "api/mail/all", new RQMailListPacketBody { lastIndex = index, sort = sortType }, reply =>
            {
                UserManager user = UserManager.Instance;
                if (index == FIRST_PAGE)
                    user.MailClear();
                user.SetMailTotalCount(reply.count);
                foreach (Letter letter in reply.mails)
                    user.AddMail(letter);
            }, callback);

        /// <summary>Writes to a friend.</summary>
        public void RequestMailSend(long receiverID, string message, Action<RSCallBackData>? callback) => web.Send(
            "api/mail/send", new RQBMailSendPacketody { receiver = receiverID, content = message }, granted: null, callback);

        /// <summary>Opens a letter, or all that can be opened together. Calls back with a <see cref="RSMailOpenPacketBody"/>.</summary>
        /// <param name="mailIndex">0 for all.</param>
        /// <param name="charIndex">The helper that was chosen; 0 when there is nothing to choose.</param>
        public void RequestMailOpen(long mailIndex, int charIndex, bool isPackage, bool isTheme, Action<RSCallBackData>? callback) =>
            web.Send<RSMailOpenPacketBody>(
                "api/mail/open",
                new RQMailOpenPacketBody { mailId = mailIndex, summon = charIndex, isPackage = isPackage, isTheme = isTheme }, reply =>
                {
                    (reply.isPackage, reply.isTheme) = (isPackage, isTheme);
                    InventoryManager.Instance.Receive(reply.received, source: "Mail");
                    UserManager user = UserManager.Instance;
                    if (mailIndex == 0)
                        return;
                    user.RemoveMail(mailIndex);
                    user.SetMailTotalCount(user.GetMailTotalCount() - 1);
                }, callback);
    }
}
