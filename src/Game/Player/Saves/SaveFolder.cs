using MessagePack;

namespace Game.Player.Saves;

/// <summary>Where the save of an account lies, or that of this machine while there is none.</summary>
/// <param name="userKey">The account; 0 for none.</param>
internal sealed class SaveFolder(long userKey)
{
    private const string FILE = "usertotal.csv";
    private const string FORMER = "usertotal.old";
    private const string SAVES = "LocalMode";

    /// <summary>Ends the names of saves that were put aside, together with the time.</summary>
    private const string ASIDE = "-until-";

    private readonly string folder = Path.Combine(
        App.Current.Storage.Persistent, SAVES, userKey != 0 ? userKey.ToString() : $"device_{SystemManager.DeviceID}");

    /// <summary>What can't be read mustn't take the place of a former save that still can.</summary>
    private bool isBroken;

    private string Main => Path.Combine(folder, FILE);
    private string Former => Path.Combine(folder, FORMER);

    public bool Exists => File.Exists(Main) || File.Exists(Former);

    /// <summary>All saves in a player's folder that weren't put aside, with null for each that can't be read.</summary>
    public static IEnumerable<UserInfoTotal?> ReadAll(string player)
    {
        DirectoryInfo saves = new(Path.Combine(player, SAVES));
        return saves.Exists
            ? saves.GetDirectories().Where(save => !save.Name.Contains(ASIDE)).Select(save => ReadFile(Path.Combine(save.FullName, FILE)))
            : [];
    }

    /// <summary>The save, or the one before it when it can't be read. Null when there is none.</summary>
    public UserInfoTotal? Read()
    {
        UserInfoTotal? save = Read(Main);
        isBroken = save == null && File.Exists(Main);
        return save ?? Read(Former);
    }

    /// <exception cref="IOException">It can't be written; the former one is as it was.</exception>
    public void Write(UserInfoTotal save)
    {
        save.mUserInfo.userKey = userKey;
        SafeFile.Write(Main, PacketCodec.Write(save), isBroken && File.Exists(Former) ? null : Former);
        isBroken = false;
    }

    public void Delete()
    {
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
    }

    /// <summary>Makes room for another save, and keeps this one under another name.</summary>
    public void PutAside()
    {
        if (Directory.Exists(folder))
            Directory.Move(folder, $"{folder}{ASIDE}{App.Current.Device.Time.GetUtcNow().ToUnixTimeSeconds()}");
    }

    /// <summary>What versions of old left here: a table for each list.</summary>
    public UserInfoTotal ReadTables()
    {
        UserInfoTotal save = new()
        {
            mUserInfo = Rows<LocalModeManager.UserInfo>("user").FirstOrDefault() ?? new LocalModeManager.UserInfo(),
            mListLocal = Rows<StageLocalData>("stagelocal"),
            DicCharacter = Rows<CharacterInfo>("character").DistinctBy(row => row.index).ToDictionary(row => (int)row.index),
        };
        if (save.mListLocal.Count > 0)
        {
            save.mListStart = Rows<StageStartInfo>("stageStart");
            save.mListEnd = Rows<StageEndInfo>("stageEnd");
        }
        if (Rows<OldErrands>("subMission").FirstOrDefault() is { } errands && errands.expireTime > ServerClock.Seconds)
        {
            save.mExpireTimeSubmission = errands.expireTime;
            foreach (OldFloorErrands floor in Rows<OldFloorErrands>("subMissions"))
                save.dicSub.TryAdd(floor.floorIDX, [.. floor.subs]);
        }
        foreach (StageStartInfo start in save.mListStart)
            save.mListLocal.ElementAtOrDefault(start.index)?.startData = start;
        foreach (StageEndInfo end in save.mListEnd)
            save.mListLocal.ElementAtOrDefault(end.index)?.endData = end;
        return save;
    }

    private List<T> Rows<T>(string name) => CSVReader.ReadList<T>(Path.Combine(folder, $"{name}.csv"), bundle: false);

    // Somebody may have copied files from one folder to another.
    private UserInfoTotal? Read(string path) => ReadFile(path) is { } save && save.mUserInfo.userKey == userKey ? save : null;

    private static UserInfoTotal? ReadFile(string path)
    {
        try
        {
            return File.Exists(path) ? PacketCodec.Read<UserInfoTotal>(File.ReadAllBytes(path)) : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or MessagePackSerializationException)
        {
            Log.Error($"{path} can't be read: {error.Message}");
            return null;
        }
    }
}
