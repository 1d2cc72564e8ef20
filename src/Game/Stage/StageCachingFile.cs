using Game.Puzzle.Resume;
using MessagePack;
using Shared.Packets.Wire;

namespace Game.Stage;

/// <summary>A stage in play, so that it can go on after the program was killed.</summary>
public sealed class StageCachingFile
{
    private const string STAGE_CACHE_FILE_NAME = "pstage.json";

    public long syncId;

    /// <summary>Who played it.</summary>
    public long userKey;
    public int stageID;

    /// <summary>The board in play.</summary>
    public LevelCache level = new();
    public CrashPuzzleCache mCrashPuzzleCache = new();

    /// <summary>What chance would have brought next. The stage ends as it would have.</summary>
    public long[] chance = [];

    /// <summary>The same before each board was filled.</summary>
    public long[][] boardChances = [];

    private static string Place =>
        Path.Combine(App.Current.Storage.Persistent, "local", SystemManager.DeviceID, STAGE_CACHE_FILE_NAME);

    public bool IsEqualUser(long key) => userKey == key;

    public void Reset()
    {
        syncId = 0;
        chance = [];
        boardChances = [];
        level.Reset();
        mCrashPuzzleCache.Reset();
    }

    /// <exception cref="IOException">It can't be written; the former one is as it was.</exception>
    public void Write() => SafeFile.Write(Place, PacketCodec.Write(this));

    /// <summary>The stage that was written last; null without one, or when nobody can read it.</summary>
    public static StageCachingFile? Read()
    {
        try
        {
            return File.Exists(Place) ? PacketCodec.Read<StageCachingFile>(File.ReadAllBytes(Place)) : null;
        }
        catch (Exception broken) when (broken is MessagePackSerializationException or IOException or UnauthorizedAccessException)
        {
            Log.Warn($"The stage that was cut short can't be read: {broken.Message}");
            return null;
        }
    }
}
