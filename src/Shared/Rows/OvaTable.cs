namespace Shared.Rows;

/// <summary>An episode of the story, as a film.</summary>
public struct OvaTable
{
    /// <summary>The number of the stage that opens it.</summary>
    public short stageLock;
    public int index;
    [TextId, FitsInto(42, 500, 1)] public int name;

    /// <summary>Who plays in it; it stands on their pages.</summary>
    [RefersTo<CharacterTable>] public int[]? actor;

    /// <summary>How much there is to download, in MB.</summary>
    public float mb_kr;

    /// <summary>The same for all languages but Korean.</summary>
    public float mb_jp;

    /// <summary>Its picture in the list.</summary>
    [Picture] public string thumbnail;

    /// <summary>The same name in each language's folder.</summary>
    public string subtitles;

    /// <summary>The film for strong and for weak devices.</summary>
    public string[]? kr;

    /// <summary>The same for all languages but Korean.</summary>
    public string[]? jp;
}
