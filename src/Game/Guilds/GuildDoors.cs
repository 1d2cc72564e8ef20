namespace Game.Guilds;

/// <summary>The way to the guild.</summary>
public static class GuildDoors
{
    private const int TEXT_CLOSED = 1021111;

    extension(UIUtils)
    {
        /// <summary>Fetches what there is to know of the player's guild, or of those that he could join, and shows it.</summary>
        /// <param name="tab">Where to begin, if he has that.</param>
        public static void CreateGuildUI(UIWindowGuild.GuildTab tab = UIWindowGuild.GuildTab.NONE)
        {
            if (!GuildManager.Instance.IsGuildContentOpen())
            {
                UIUtils.TellWhenOpen((GameTableManager.Instance.ContentsConf?.teamStart ?? 0) - 1, TEXT_CLOSED);
                return;
            }
            UIUtils.WhenOnline(() =>
            {
                if (GuildManager.Instance.MyGuildID > 0)
                    WebManager.Instance.RequestMyGuild(Show);
                else
                    WebManager.Instance.RequestGuildRecommend(Show);
            });

            void Show(RSCallBackData reply)
            {
                UIIntInfoData data = new() { mIntVal = (int)tab };
                if (reply.success && UIUtils.IsCurtainDown)
                    UIManager.Instance.HistorySaveAndOpenWindow<UIWindowGuild>(data);
                else if (reply.success)
                    UIUtils.OpenPage<UIWindowGuild>(data);
            }
        }
    }

    [Opens(Shortcuts.GUILD)]
    private static void Open() => UIUtils.CreateGuildUI();
}
