namespace Game.Tables;

// The two records of settings and what follows from them.
public sealed partial class GameTableManager
{
    private const int TIME_OUT = 8;
    private const int LONGEST_PLATFORM_TIME_OUT = 10;
    private const string TRANSLATE_KEY = "TRANSLATE_KEY";
    private const float RAINBOW_RATIO = 0.2f;
    private const int RAINBOW_COUNT = 7;

    /// <summary>Settings of the board and the stage. They are there after the first load.</summary>
    public SystemConfiguration? SystemConf { get; set; }

    /// <summary>All other settings. They are there after the first load.</summary>
    public ContentsConfiguration? ContentsConf { get; set; }

    public void LoadConfigurationTable()
    {
        SystemConf = ConverterRowColumn<SystemConfiguration>("config_BE.csv");
        ContentsConf = ConverterRowColumn<ContentsConfiguration>("config_FE.csv");
        // Whoever downloads the tables could read and use a key that stood there.
        ContentsConf?.translateKey = LocalPrefs.GetStringFromKey(TRANSLATE_KEY);
    }

    /// <summary>Turns a file of keywords and values into one record. Later rows win; unknown keywords are passed over.</summary>
    public T? ConverterRowColumn<T>(string tableName) where T : class, new()
    {
        if (!AddTable<ConfigurationData>(tableName))
            return null;
        T record = new();
        foreach (ConfigurationData row in Rows<ConfigurationData>())
            SetField(record, row, tableName);
        // The next file of settings starts afresh.
        mTableMap.Remove(typeof(ConfigurationData));
        return record;
    }

    /// <summary>Seconds for a request: what the server wants, else what this build is set to.</summary>
    public int WebRequestTimeOut => GameSceneManager.Instance.Configuration switch
    {
        { mWebRequestTimeOut: not 0 and var seconds } => seconds,
        { } configuration => configuration.mTimeOutSec,
        null => TIME_OUT,
    };

    /// <summary>Seconds for a request that is sent again.</summary>
    public int ReWebRequestTimeOut => ContentsConf is { reWebRequestTimeOut: > 0 and var seconds } ? seconds : TIME_OUT;

    /// <summary>Seconds that the busy sign waits when nobody says how long.</summary>
    public int PlatformWebRequestTimeOut => ContentsConf is { platformTimeOut: > 0 and var seconds }
        ? Math.Min(seconds, LONGEST_PLATFORM_TIME_OUT)
        : TIME_OUT;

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

    /// <summary>The special that a rainbow makes of a piece: one of the listed kinds, if it swallowed one of them.</summary>
    public int RainbowSpecialBlocksRandomMatch(int blockID) =>
        SystemConf?.rainbowSpecialBlocksMatchs is { Length: > 0 } kinds && (blockID == 0 || kinds.Contains(blockID))
            ? kinds[App.Current.Rng.Int(kinds.Length)]
            : blockID;

    /// <summary>The extra weight of one colour after many defeats in a row.</summary>
    public int GetContsDefeatsBonusProb(int defeatCount)
    {
        if (SystemConf is not { contsDefeatsBonusProb: [var step, var most, ..] } conf || defeatCount < conf.contsDefeatsCntRange)
            return 0;
        int steps = (defeatCount - conf.contsDefeatsCntRange) / Math.Max(1, conf.contsDefeatsCnt) + 1;
        return Math.Min(step * steps, most);
    }

    private static void SetField(object record, in ConfigurationData row, string tableName)
    {
        FieldTypeActionData column = CSVReader.CsvReadHelper.GetFieldTypeList(record.GetType(), [row.keyword])[0];
        if (column.mAction == null)
            return;
        if (row.value is not { Length: > 0 } values)
        {
            Log.Error($"{tableName}: {row.keyword} has no value.");
            return;
        }
        try
        {
            column.Fill(record, column.mType!.IsArray ? $"{{{string.Join(',', values)}}}" : values[0]);
        }
        catch (FormatException cause)
        {
            Log.Error($"{tableName}: {row.keyword} skipped. {cause.Message}");
        }
    }
}
