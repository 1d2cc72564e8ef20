/*
 * Fetches episodes and looks after the copies in the "ova" folder. DownloadMovie runs as a routine
 * that shows progress, checks what arrived, saves it unless the player streams, and passes it to
 * Play. ReadSaved finds a copy by the name that Save gave it, made of index and language. Trouble
 * with the disk is only logged, while a failed download is told to the player.
 */
namespace Game.Story.Movies;

// Where episodes come from, and those that are kept.
public sealed partial class MoviePlayerManager
{
    /// <summary>
    /// Both marks must have the same length, since IsOvaFile cuts off KOREAN.Length characters for
    /// either.
    /// </summary>
    private const string KOREAN = "kr";
    private const string OTHERS = "jp";
    private const string EXTENSION = ".mp4";
    private const int TEXT_ON_ITS_WAY = 1013007;
    private const float LONGEST_DOWNLOAD = 600;

    /// <summary>The player no longer wants the film that is being fetched.</summary>
    public bool mIsAbortedDownload { get; set; }

    public string mOvaPath => Path.Combine(App.Storage.Persistent, "ova");

    private static bool IsKorean => LocailManager.Instance.GetLanguageCode() == LanguageType.Korean;

    /// <summary>
    /// Index 88001 gives "88001kr.mp4" in Korean and "88001jp.mp4" in any other language, so
    /// changing the language can make a kept episode count as absent.
    /// </summary>
    public string GetSaveFileFullPath(int index) => Path.Combine(mOvaPath, $"{index}{(IsKorean ? KOREAN : OTHERS)}{EXTENSION}");

    public bool IsExistOvaFile(int index) => File.Exists(GetSaveFileFullPath(index));
    public bool IsExistOvaFiles() => SavedFiles().Any();

    /// <summary>Megabytes.</summary>
    public static float GetFileMb(in OvaTable film) => IsKorean ? film.mb_kr : film.mb_jp;

    /// <summary>Whether a file is an episode of ours, in whatever language.</summary>
    public static bool IsOvaFile(string path)
    {
        // From "88001kr.mp4" the name is "88001kr", and without its last two characters 88001,
        // which must be in the table of episodes. Other files in the folder are thus spared by
        // DeleteOvaFiles.
        string name = Path.GetFileNameWithoutExtension(path);
        return Path.GetExtension(path) == EXTENSION && (name.EndsWith(KOREAN) || name.EndsWith(OTHERS))
            && int.TryParse(name[..^KOREAN.Length], out int index) && GameTableManager.GetNullableData<OvaTable>(index) != null;
    }

    /// <summary>
    /// The paths are gathered into an array first, so the folder isn't being listed while its files
    /// disappear.
    /// </summary>
    public void DeleteOvaFiles() => Array.ForEach([.. SavedFiles()], SafeFile.Discard);

    private IEnumerable<string> SavedFiles() => Directory.Exists(mOvaPath) ? Directory.EnumerateFiles(mOvaPath).Where(IsOvaFile) : [];

    private static string GetStreamingPath(in OvaTable film)
    {
        string[]? files = IsKorean ? film.kr : film.jp;
        // The table lists the better file first and the one for weak devices second.
        int quality = UIUtils.IsLowSpecification() ? 1 : 0;
        return files.IsInOfRange(quality) ? $"{GameSceneManager.Instance.Configuration?.VideoURL}/{files[quality]}" : "";
    }

    private IEnumerator<Wait> DownloadMovie(OvaTable film, Action<bool> callback)
    {
        // A flag left from an earlier abort would end this download before its first frame.
        mIsAbortedDownload = false;
        var window = UIManager.Instance.OpenModalWindow<UIWindowOvaDown>();
        window?.SetDesc(TEXT_ON_ITS_WAY);
        using HttpRequest request = App.Http.Get(GetStreamingPath(film), LONGEST_DOWNLOAD);
        while (!request.Finished && !mIsAbortedDownload)
        {
            window?.SetProgress(request.Progress);
            yield return Wait.Frame;
        }
        window?.Close();
        // Tested first, so that a player who aborts gets no message about the connection. A
        // finished request must also hold "ftyp" in bytes 4 to 7, as an MP4 file does, or it
        // counts as failed.
        if (mIsAbortedDownload)
            callback(false);
        else if (request.Outcome != HttpOutcome.Done || !IsFilm(request.Data))
            TellNoConnection(callback);
        else
        {
            if (!mIsUseStreaming)
                Save(film.index, request.Data);
            // Plays from the bytes in memory, so it doesn't matter whether saving worked.
            Play(film, new VideoClip(film.subtitles, request.Data), callback);
        }
    }

    /// <summary>A network that wants a login answers with a page of its own.</summary>
    private static bool IsFilm(ReadOnlySpan<byte> file) => file.Length > 8 && file[4..8].SequenceEqual("ftyp"u8);

    private VideoClip? ReadSaved(int index)
    {
        string file = GetSaveFileFullPath(index);
        try
        {
            // Null, for a missing or unreadable file, makes StreamingPlayMovie fetch the episode
            // instead.
            return File.Exists(file) ? new VideoClip(file, File.ReadAllBytes(file)) : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The film {file} can't be read: {error.Message}");
            return null;
        }
    }

    /// <summary>A film that can't be kept can still be seen.</summary>
    private void Save(int index, byte[] data)
    {
        try
        {
            // An exception that got out here would end DownloadMovie before Play, and the callback
            // would never be told.
            SafeFile.Write(GetSaveFileFullPath(index), data);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The film {index} can't be kept: {error.Message}");
        }
    }
}
