namespace Shared.Tables;

// The two records of settings and what follows from them.
public partial class GameTables
{
    private const float RAINBOW_RATIO = 0.2f;
    private const int RAINBOW_COUNT = 7;

    /// <summary>Settings of the board and the stage. They are there after the first load.</summary>
    public SystemConfiguration? SystemConf { get; set; }

    /// <summary>All other settings. They are there after the first load.</summary>
    public ContentsConfiguration? ContentsConf { get; set; }

    /// <summary>Reads both records of settings.</summary>
    public void LoadConfigurations(Func<string, TextReader?> open)
    {
        SystemConf = ReadRecord<SystemConfiguration>("config_BE.csv", open);
        ContentsConf = ReadRecord<ContentsConfiguration>("config_FE.csv", open);
    }

    /// <summary>Turns a file of keywords and values into one record. Later rows win; unknown keywords are passed over.</summary>
    public T? ReadRecord<T>(string tableName, Func<string, TextReader?> open) where T : class, new()
    {
        using TextReader? text = open(tableName);
        if (text == null)
            return null;
        T record = new();
        foreach (var (_, row) in CsvTable.ReadRows<ConfigurationData>(text, tableName, Complain))
            SetField(record, row, tableName);
        return record;
    }

    /// <summary>What a chain of this many matches earns.</summary>
    public ComplimentType GetComplimentTypeByCount(int consecutiveCount)
    {
        if (consecutiveCount <= 0 || SystemConf?.complimentComboCounts is not { Length: >= 4 } counts)
            return ComplimentType.None;
        var type = ComplimentType.Awesome;
        while (type != ComplimentType.None && consecutiveCount < counts[(int)type - 1])
            type--;
        return type;
    }

    /// <summary>The points that a compliment brings.</summary>
    public int GetComplimentTypeByScore(ComplimentType type)
    {
        int at = (int)type - 1;
        return SystemConf?.complimentComboScores is { } scores && at >= 0 && at < scores.Length ? scores[at] : 0;
    }

    /// <summary>How many of the pieces a rainbow turns into specials.</summary>
    public int RainbowSpecialBlocksSwapingCount(int totalCount)
    {
        if (totalCount < 1)
            return 0;
        float ratio = SystemConf is { rainbowSpecialBlocksRatio: > 0 and var set } ? set : RAINBOW_RATIO;
        int most = SystemConf is { rainbowSpecialBlocksCount: >= 1 and var count } ? count : RAINBOW_COUNT;
        int changed = (int)MathF.Round(ratio * totalCount, MidpointRounding.AwayFromZero);
        return Math.Min(most, Math.Max(1, changed));
    }

    /// <summary>The extra weight of one colour after many defeats in a row.</summary>
    public int GetContsDefeatsBonusProb(int defeatCount)
    {
        if (SystemConf is not { contsDefeatsBonusProb: [var step, var most, ..] } conf || defeatCount < conf.contsDefeatsCntRange)
            return 0;
        int steps = (defeatCount - conf.contsDefeatsCntRange) / Math.Max(1, conf.contsDefeatsCnt) + 1;
        return Math.Min(step * steps, most);
    }

    private void SetField(object record, in ConfigurationData row, string tableName)
    {
        FieldTypeActionData column = CsvReadHelper.GetFieldTypeList(record.GetType(), [row.keyword])[0];
        CsvTable.CheckColumn(column, Complain);
        if (column.mAction == null)
            return;
        if (row.value is not { Length: > 0 } values)
        {
            Complain($"{tableName}: {row.keyword} has no value.");
            return;
        }
        try
        {
            column.Fill(record, column.mType!.IsArray ? $"{{{string.Join(',', values)}}}" : values[0]);
        }
        catch (FormatException cause)
        {
            Complain($"{tableName}: {row.keyword} skipped. {cause.Message}");
        }
    }
}
