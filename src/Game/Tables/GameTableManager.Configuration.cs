namespace Game.Tables;

// Settings, and those that the server or the player's machine has a say in.
public sealed partial class GameTableManager
{
    private const int TIME_OUT = 8;
    private const int LONGEST_PLATFORM_TIME_OUT = 10;
    private const string TRANSLATE_KEY = "TRANSLATE_KEY";

    public void LoadConfigurationTable()
    {
        LoadConfigurations(OpenTable);
        // Whoever downloads the tables could read and use a key that stood there.
        ContentsConf?.translateKey = LocalPrefs.GetStringFromKey(TRANSLATE_KEY);
    }

    public T? ConverterRowColumn<T>(string tableName) where T : class, new() => ReadRecord<T>(tableName, OpenTable);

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
}
