/*
 * Opens the quest window at the end of a chain of two requests, each sent only after the one
 * before succeeded. A failure stops the chain before the groups are rebuilt, and they are rebuilt
 * before the window opens.
 */
namespace Game.Quests;

/// <summary>The way to the player's tasks.</summary>
public static class QuestDoors
{
    extension(UIUtils)
    {
        /// <summary>Fetches the player's tasks and shows them.</summary>
        [Opens(Shortcuts.QUEST), Opens(Shortcuts.DAILYQUEST)]
        public static void CreateQuestUI() => WebManager.Instance.RequestQuestAll(all =>
        {
            if (!all.success)
                return;
            WebManager.Instance.RequestQuestDaily(daily =>
            {
                if (!daily.success)
                    return;
                QuestManager.Instance.CreateQuestAll();
                UIManager.Instance.OpenModalWindow<UIWindowQuest>();
            });
        });
    }
}
