namespace Game.Mail;

/// <summary>The way to the mailbox.</summary>
public static class MailDoors
{
    extension(UIUtils)
    {
        /// <summary>Fetches the player's letters and shows them.</summary>
        [Opens(Shortcuts.MAIL)]
        public static void CreateMailUI() =>
            WebManager.Instance.RequestMailList(index: -1, UserManager.Instance.MailSortType, reply =>
            {
                if (reply.success)
                    UIManager.Instance.OpenModalWindow<UIWindowMail>();
            });
    }
}
