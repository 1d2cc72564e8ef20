/*
 * Builds the text of a task by filling the placeholders of its table text with the target's name,
 * the amount required and the count. The count of a Quest comes from GetCount, so it never shows
 * more than is required.
 */
namespace Game.Quests;

/// <summary>What is written about a task.</summary>
public static class QuestExtensions
{
    private const int FIRST_EPISODE = 88000;

    extension(Quest quest)
    {
        public string GetDescription() =>
            GetDescription(quest.Table, quest.mCondition.GetCount());
    }

    /// <summary>The words may name the target, how much is asked for and how much there is.</summary>
    public static string GetDescription(QuestBaseTable table, long count) => GameTableManager.GetText(table.desc)
        .Replace("{0}", GetTargetName(table)).Replace("{1}", UIUtils.GetCountComma(table.require)).Replace("{2}", UIUtils.GetCountComma(count));

    /// <summary>
    /// The targetType decides how the target is read: as a plain number, as the id of a table row,
    /// or as an episode or stage to convert. For type 4, a target of 88012 gives "12". A missing
    /// row or an unknown type gives an empty text.
    /// </summary>
    public static string GetTargetName(QuestBaseTable table) => table.targetType switch
    {
        0 => UIUtils.GetCountComma(table.target),
        1 => GameTableManager.GetNullableData<CharacterTable>(table.target) is { } helper ? GameTableManager.GetText(helper.name) : "",
        2 => GameTableManager.GetNullableData<BlockData>(table.target) is { } block ? GameTableManager.GetText(block.name) : "",
        3 => GameTableManager.GetNullableData<ItemTable>(table.target) is { } item ? GameTableManager.GetText(item.name) : "",
        4 => $"{table.target - FIRST_EPISODE}",
        5 => $"{UserManager.Instance.ConvertStageNum((short)table.target)}",
        6 => GameTableManager.GetData(table.target, out FloorTable floor) ? GameTableManager.GetText(floor.name) : "",
        _ => "",
    };
}
